import type { Option } from '../form/fieldTypes'

/** Who brings a parcel. Where the mall lists nobody, the name is typed. */
export const carrierField = <Name extends string>(name: Name, options: readonly Option[]) =>
  options.length
    ? ({
        name,
        kind: 'select',
        label: '物流公司',
        placeholder: '请选择物流公司',
        required: '请选择物流公司',
        options,
      } as const)
    : ({
        name,
        kind: 'text',
        label: '物流公司',
        placeholder: '请填写物流公司',
        required: '请填写物流公司',
      } as const)
