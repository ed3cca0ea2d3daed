/*
 * Seeds the detail fields of students and joins them with their rows into the records that are
 * sent out. A student lives in two places: the row in `school.students`, added by `enrol`, and an
 * optional entry in the `stored` map for the rest. `recordOf` merges the two, `profileOf` builds
 * on its result, and `save` splits a submitted form back over both. A student without an entry
 * gets details computed from the row, so nothing is stored until a sample or a form differs.
 */
import dayjs from 'dayjs'
import { batches, classes, named, numbered, type Student } from './people'
import { byId, nextId, type Fields, type School } from './routes'

export const SCHOOL_CATEGORIES = numbered(['Private', 'Public'])
export const SCHOOL_TYPES = numbered(['Day school', 'Boarding school'])
const CATEGORIES = numbered(['General', 'OBC', 'SC', 'ST', 'S.E.B.C', 'LAGUMATI', 'Bhill S.T', 'Other'])

/**
 * Varying details are picked by remainders, so a student keeps them from call to call without
 * storage. Student 5 gets blood group 'A+' (5 % 4 is 1) and house 'Narmada' (5 % 3 is 2).
 */
const sampleOf = (school: School, student: Student): Fields => ({
  academic_year_id: school.years[0]!.id,
  bloodGroup: ['O+', 'A+', 'B+', 'AB+'][student.id % 4],
  birthPlace: 'Anand',
  birth_taluka: 'Anand',
  birth_district: 'Anand',
  nationality: 'Indian',
  categories: 1,
  address: `${student.id % 90}, Station Road`,
  currentCity: 'Anand',
  sameAddress: 1,
  father_name: `${student.middle} ${student.last}`,
  father_number: student.phone,
  father_occupation: 'Business',
  father_education: 'B.Com.',
  parentEmail: `${student.middle}.${student.last}@example.com`.toLowerCase(),
  parentWhatsappNo: 1 + (student.id % 3),
  mother_name: `${['Meena', 'Hetal', 'Falguni'][student.last.length % 3]} ${student.last}`,
  mother_occupation: 'Nurse',
  mother_education: 'B.Sc.',
  admission_year: parseInt(school.years[0]!.year),
  admission_date: school.day(-200),
  create_at: school.day(-200),
  rightToEducation: 0,
  old_new: 1,
  custom_field_data: { extra_house_name: ['Ganga', 'Yamuna', 'Narmada'][student.id % 3], extra_bus_route: null },
})

/** Adds a pupil to the school; the record's further fields are kept by `makeRecords`. */
export function enrol(school: School, given: Partial<Student> & ReturnType<typeof named>) {
  const id = nextId(school.students)
  // `given` is spread last, so it overrides the defaults, even where it holds a key whose value is
  // undefined.
  const student: Student = {
    ...{ id, unique_id: `S${id}`, username: `S${id}`, gr_number: `GR${id + 1000}`, phone: `98250${id + 8999}` },
    ...{ gender: 'm', birth_date: school.day(-4500), image: null, rollno: 0, status: 1 },
    branch_id: 1,
    class_id: 7,
    batch_id: 14,
    ...given,
  }
  school.students.push(student)
  return student
}

/** This book holds each student's details beyond the row that all areas share. The awkward samples are in 7-B. */
export function makeRecords(school: School) {
  // The key is the row object, not its id, so rows must be changed in place: a copy of a row would
  // not find its entry.
  const stored = new Map<Student, Fields>()
  const awkward = (first: string, rollno: number, change: (sample: Fields) => Fields, row: Partial<Student> = {}) => {
    const student = enrol(school, { ...named(first, 'Nilesh', 'Bhatt'), rollno, ...row })
    stored.set(student, { ...sampleOf(school, student), ...change(sampleOf(school, student)) })
  }
  const KEPT = ['academic_year_id', 'father_number', 'custom_field_data']
  // Keeps the keys but sets their values to null, except for those in `KEPT`.
  const nulls = (sample: Fields) =>
    Object.fromEntries(Object.keys(sample).flatMap((name) => (KEPT.includes(name) ? [] : [[name, null]])))
  awkward('Om', 21, () => ({ leaving_date: school.day(-30) }), { status: 0 })
  awkward('Tej', 22, () => ({ father_number: null }))
  awkward('Ved', 23, nulls)
  awkward('Rudra', 24, ({ academic_year_id }) => ({
    academic_year_id: String(academic_year_id),
    sameAddress: '1',
    hasTextIds: true,
  }))

  // The row's fields are spread last, so they win over same-named ones in `stored`, which may hold
  // a whole form. `hasTextIds` is split off first: it turns Rudra's batch_id 14 into '14' but
  // doesn't appear in the record itself.
  function recordOf(student: Student): Fields {
    const { hasTextIds, ...fields } = stored.get(student) ?? sampleOf(school, student)
    const ids = Object.entries({
      id: student.id,
      class_id: student.class_id,
      batch_id: student.batch_id,
      status: student.status,
    })
    return {
      ...fields,
      ...Object.fromEntries(ids.map(([name, id]) => [name, hasTextIds ? String(id) : id])),
      first_name: student.first,
      middle_name: student.middle,
      last_name: student.last,
      full_name: student.full_name,
      gender: student.gender,
      phone_number: student.phone,
      date_of_birth: student.birth_date,
      studentId: student.gr_number,
      unique_id: student.unique_id,
      rollno: student.rollno,
      profile_url: student.image,
    }
  }

  // Batches and classes are found by position, so id n must stand at index n - 1.
  function profileOf(student: Student) {
    const record = recordOf(student)
    const batch = batches[student.batch_id - 1]!
    return {
      ...record,
      age: student.birth_date ? dayjs().diff(student.birth_date, 'year') : null,
      category: { category: byId(CATEGORIES, record.categories)?.name },
      academic_year: byId(school.years, record.academic_year_id),
      batch_detail: { name: batch.name, class: classes[batch.class_id - 1] },
      types_of_school: byId(SCHOOL_CATEGORIES, record.previous_school_category),
    }
  }

  // Needs the complete form, because a field that is left out overwrites the row with undefined or
  // NaN. The image fields are split off so that they don't end up in `stored`.
  function save(student: Student, { image: _image, fatherImage: _father, motherImage: _mother, ...body }: Fields) {
    Object.assign(student, named(body.first_name, body.middle_name, body.last_name), {
      full_name: [body.first_name, body.middle_name, body.last_name].filter(Boolean).join(' '),
      gender: body.gender,
      phone: body.phone_number,
      birth_date: body.date_of_birth,
      gr_number: body.studentId,
      rollno: Number(body.rollno),
      class_id: Number(body.class_id),
      batch_id: Number(body.batch_id),
      status: Number(body.status),
    })
    // At the first save of a student without an entry there is nothing to spread, so the form
    // replaces the computed details altogether.
    stored.set(student, { ...stored.get(student), ...body, academic_year_id: Number(body.academic_year) })
  }

  return { recordOf, profileOf, save }
}
