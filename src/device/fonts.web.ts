import gujaratiRegular from '@expo-google-fonts/hind-vadodara/400Regular/HindVadodara_400Regular.ttf'
import gujaratiMedium from '@expo-google-fonts/hind-vadodara/500Medium/HindVadodara_500Medium.ttf'
import gujaratiSemiBold from '@expo-google-fonts/hind-vadodara/600SemiBold/HindVadodara_600SemiBold.ttf'
import gujaratiBold from '@expo-google-fonts/hind-vadodara/700Bold/HindVadodara_700Bold.ttf'
import regular from '@expo-google-fonts/poppins/400Regular/Poppins_400Regular.ttf'
import medium from '@expo-google-fonts/poppins/500Medium/Poppins_500Medium.ttf'
import semiBold from '@expo-google-fonts/poppins/600SemiBold/Poppins_600SemiBold.ttf'
import bold from '@expo-google-fonts/poppins/700Bold/Poppins_700Bold.ttf'

const FAMILIES = {
  Poppins_400Regular: [regular, gujaratiRegular],
  Poppins_500Medium: [medium, gujaratiMedium],
  Poppins_600SemiBold: [semiBold, gujaratiSemiBold],
  Poppins_700Bold: [bold, gujaratiBold],
}

// With `swap`, texts show at once in the system's font and change when the files have arrived.
for (const [family, [poppins, gujarati]] of Object.entries(FAMILIES)) {
  document.fonts.add(new FontFace(family, `url("${poppins}")`, { display: 'swap' }))
  // Poppins has no Gujarati letters. The browser fetches this face only for a text that holds one.
  document.fonts.add(new FontFace(family, `url("${gujarati}")`, { display: 'swap', unicodeRange: 'U+0A80-0AFF' }))
}
