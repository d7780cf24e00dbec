/** One thing that a goods is chosen by. */
export interface OptionGroup {
  /** As the chain's own rules read it. */
  key: string
  name: string
  maxCount: number
  options: ChainOption[]
}

export interface ChainOption {
  value: number | string
  name: string
}

/** What is chosen of a goods: a list where a group takes several. Groups stay in the order of their first choice. */
export interface OptionChoice {
  selectedSpec: Record<string, ChainOption['value'] | ChainOption['value'][]>
  specNameMap: Record<string, string | string[]>
}

const valuesOf = ({ selectedSpec }: OptionChoice, key: string) => [selectedSpec[key] ?? []].flat()

export const isChosen = (choice: OptionChoice, { key }: OptionGroup, { value }: ChainOption) =>
  valuesOf(choice, key).includes(value)

/** The choice after a tap on an option; nothing where the group takes no more. */
export function selectSpec(
  choice: OptionChoice,
  group: OptionGroup,
  option: ChainOption,
): OptionChoice | undefined {
  const { key, maxCount } = group
  const hold = (value: OptionChoice['selectedSpec'][string], name: string | string[]) => ({
    selectedSpec: { ...choice.selectedSpec, [key]: value },
    specNameMap: { ...choice.specNameMap, [key]: name },
  })
  if (maxCount <= 1) return hold(option.value, option.name)

  const values = valuesOf(choice, key)
  const names = [choice.specNameMap[key] ?? []].flat()
  const at = values.indexOf(option.value)
  const others = (_: unknown, index: number) => index !== at
  if (at >= 0) return hold(values.filter(others), names.filter(others))
  return values.length < maxCount ? hold([...values, option.value], [...names, option.name]) : undefined
}

/** What a goods opens with: the first of everything that one is taken of. */
export const firstChoice = (groups: readonly OptionGroup[]) =>
  groups.reduce<OptionChoice>(
    (choice, group) => {
      const [first] = group.options
      return (first && group.maxCount <= 1 && selectSpec(choice, group, first)) || choice
    },
    { selectedSpec: {}, specNameMap: {} },
  )

/** "大杯/少冰" */
export const specPreviewText = ({ specNameMap }: OptionChoice) =>
  Object.values(specNameMap)
    .map((names) => [names].flat().join())
    .join('/')
