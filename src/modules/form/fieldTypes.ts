import type { RegionChoice } from '@/components/region/regions'

export interface Option {
  text: string
  value: string | number
}

interface TextKind {
  value: string
  settings: { maxlength?: number }
}

interface ChoiceKind<Value> {
  value: Value
  settings: { options: readonly Option[] }
}

interface PlainKind<Value> {
  value: Value
  settings: object
}

/** Every kind of field with the value that it edits and the settings that only it has. */
interface Kinds {
  text: TextKind
  textarea: TextKind
  mobile: TextKind
  /** Digits and a point, kept as they are typed. */
  number: TextKind
  idCard: TextKind
  radio: ChoiceKind<string | number>
  select: ChoiceKind<string | number>
  checks: ChoiceKind<(string | number)[]>
  /** The address of one uploaded picture. */
  picture: PlainKind<string>
  pictures: { value: string[]; settings: { limit?: number } }
  /** "2027-01-05" */
  date: PlainKind<string>
  /** "09:30" */
  time: PlainKind<string>
  /** "2027-01-05~2027-01-09" */
  dateRange: PlainKind<string>
  /** "09:00~18:30" */
  timeRange: PlainKind<string>
  region: PlainKind<RegionChoice | null>
  /** A title over the fields that follow; it edits nothing. */
  heading: PlainKind<undefined>
}

export type FieldKind = keyof Kinds

interface Common<Value> {
  label: string
  placeholder?: string
  /** Marks the field and is what a person is told who leaves it empty. */
  required?: string
  /** What is wrong with an answer that was given. */
  check?: (value: Value) => string | undefined
  disabled?: boolean
}

export type FieldOf<Kind extends FieldKind, Name extends string = string> = Common<Kinds[Kind]['value']> &
  Kinds[Kind]['settings'] & { kind: Kind; name: Name }

/** A field of a form that is only known when it runs. */
export type AnyField = { [Kind in FieldKind]: FieldOf<Kind> }[FieldKind]

/** A field of a form with these values: a kind that edits another type of value doesn't compile. */
export type FieldFor<Values> = string extends keyof Values
  ? AnyField
  : {
      [Name in keyof Values & string]: {
        [Kind in FieldKind]: Values[Name] extends Kinds[Kind]['value'] ? FieldOf<Kind, Name> : never
      }[FieldKind]
    }[keyof Values & string]
