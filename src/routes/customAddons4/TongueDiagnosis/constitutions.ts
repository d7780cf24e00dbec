import type { ConstitutionResult } from './api'

/** In the order of the radar's axes, from the top clockwise. */
export const constitutions = [
  '痰湿质',
  '阳虚质',
  '血瘀质',
  '特禀质',
  '平和质',
  '湿热质',
  '气郁质',
  '阴虚质',
  '气虚质',
] as const

/** The axis of a type, however its name ends: "气虚体质", "气虚质", "气虚"; -1 for one that isn't there. */
export function axisOf(typeName = '') {
  const name = `${typeName.replace(/(体质|质)$/, '')}质`
  return constitutions.findIndex((known) => known === name)
}

/** The main type and the one that it leans to. */
export function leadingTypes(results: readonly ConstitutionResult[] = []) {
  const first = (code: ConstitutionResult['directionCode']) =>
    results.find(({ directionCode }) => directionCode === code)
  return { main: first('basic'), secondary: first('tendency') }
}
