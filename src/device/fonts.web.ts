import Poppins_400Regular from '@expo-google-fonts/poppins/400Regular/Poppins_400Regular.ttf'
import Poppins_500Medium from '@expo-google-fonts/poppins/500Medium/Poppins_500Medium.ttf'
import Poppins_600SemiBold from '@expo-google-fonts/poppins/600SemiBold/Poppins_600SemiBold.ttf'
import Poppins_700Bold from '@expo-google-fonts/poppins/700Bold/Poppins_700Bold.ttf'

const fonts = { Poppins_400Regular, Poppins_500Medium, Poppins_600SemiBold, Poppins_700Bold }

// texts show at once in the system's font and change when these have come
for (const [name, uri] of Object.entries(fonts))
  document.fonts.add(new FontFace(name, `url("${uri}")`, { display: 'swap' }))
