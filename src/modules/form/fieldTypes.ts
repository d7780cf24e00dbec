import type { Component } from 'vue'
import type comVerificationCode from '@/components/comVerificationCode.vue'
import type { RegionChoice } from '@/components/region/regions'
import type { Place } from '@/platform/map'
import type { request } from '@/utils/server/request'

export interface Option {
  text: string
  value: string | number
}

interface TextKind {
  value: string
  settings: {
    maxlength?: number
    /** Stands behind what is typed: "元". */
    unit?: string
    /** How high a textarea is before it grows. */
    rows?: number
  }
}

interface ChoiceKind<Value> {
  value: Value
  settings: { options: readonly Option[] }
}

interface PictureSettings {
  /** The largest upload; a bigger picture is made smaller, and refused with `tooBigText` when that doesn't help. */
  maxBytes?: number
  tooBigText?: string
  /** Further fields of each upload. */
  formData?: Record<string, string>
  /** The kinds of picture that are taken, when not all: "image/jpeg". */
  types?: readonly string[]
  /** In pixels: each picture is cut to this shape and size before its upload. */
  crop?: { width: number; height: number }
  /**
   * Tells of each upload, with the place of the picture that it replaces, counted from 1. A tap on a picture then
   * offers to replace or remove it.
   */
  uploadedText?: (replaced?: number) => string
  /** The address of a picture that shows what is wanted. */
  sample?: string
  /** On the tile that adds a picture, when not "选择图片"; below the sample where there is one. */
  text?: string
}

interface PlainKind<Value> {
  value: Value
  settings: object
}

/** Every kind of field with the value that it edits and the settings that only it has. */
interface Kinds {
  text: TextKind
  textarea: TextKind
  /** Takes any number: `check: checkMobile()` refuses what is no mobile. */
  mobile: TextKind
  /** An amount or a measure, with all its decimals. */
  number: TextKind
  /** A whole number, or a card's. */
  digits: TextKind
  /** Of the mainland: digits, and maybe an X. */
  idCard: TextKind
  /** An account, or a number that may have letters, such as a passport's or a waybill's: anything but blanks. */
  account: TextKind
  password: TextKind
  newPassword: TextKind
  /** Six digits: the cashier asks for them on a keyboard of digits. */
  payPassword: TextKind
  /** The code from an SMS, with the button that sends it: where it goes and what it is for. */
  code: { value: string; settings: { button: InstanceType<typeof comVerificationCode>['$props'] } }
  radio: ChoiceKind<string | number>
  select: ChoiceKind<string | number>
  checks: ChoiceKind<(string | number)[]>
  /** 1 is on, 0 off. */
  switch: PlainKind<number>
  /** The address of one uploaded picture. */
  picture: { value: string; settings: PictureSettings }
  pictures: {
    value: string[]
    settings: PictureSettings & {
      limit?: number
      /** What is asked before one is taken out. */
      removalText?: string
    }
  }
  /** "2027-01-05", as its first and last day are. */
  date: {
    value: string
    settings: {
      minDate?: string
      maxDate?: string
      /** Where the wheels start while no day is chosen; today, if left out. */
      start?: string
    }
  }
  /** "09:30" */
  time: PlainKind<string>
  /** "2027-01-05~2027-01-09" */
  dateRange: PlainKind<string>
  /** "09:00~18:30" */
  timeRange: PlainKind<string>
  region: {
    value: RegionChoice | null
    settings: {
      /** 2 ends at the city. */
      level?: 2 | 3
      /** Offers the towns of a district that has some. */
      towns?: boolean
      /** A back office's own calls for regions and towns, and what sends them in its name. */
      office?: { url: string; url1: string; officeRequest: typeof request }
    }
  }
  /** A point on the map. */
  place: PlainKind<Place | null>
  /** A title over the fields that follow; it edits nothing. */
  heading: PlainKind<undefined>
}

interface Common<Value> {
  label?: string
  placeholder?: string
  /** Marks the field and is what a person is told who leaves it empty. */
  required?: string
  /** What is wrong with an answer that was given. */
  check?: (value: Value) => string | undefined
  disabled?: boolean
  /** The line under the field; an empty one keeps its place. */
  note?: string
}

/**
 * A field that no kind draws. Its component edits the value as its `modelValue`; without one the page draws the field
 * itself, such as an agreement below the button, and only has it checked in its turn. Nothing, false and 0 are no answer.
 */
export interface OwnField<Value, Name extends string = string> extends Common<Value> {
  kind: 'own'
  name: Name
  component?: Component
  /** What the component gets beside the value. */
  props?: object
}

export type FieldKind = keyof Kinds

export type FieldOf<Kind extends FieldKind, Name extends string = string> = Common<Kinds[Kind]['value']> &
  Kinds[Kind]['settings'] & { kind: Kind; name: Name }

/** A field of a form that is only known when it runs. */
export type AnyField = { [Kind in FieldKind]: FieldOf<Kind> }[FieldKind] | OwnField<never>

/** A field of a form with these values: a kind that edits another type of value doesn't compile. */
export type FieldFor<Values> = string extends keyof Values
  ? AnyField
  : {
      [Name in keyof Values & string]:
        | {
            [Kind in FieldKind]: Values[Name] extends Kinds[Kind]['value'] ? FieldOf<Kind, Name> : never
          }[FieldKind]
        | OwnField<Values[Name], Name>
    }[keyof Values & string]
