import { CardUserRole, type CardDepartment, type CardRecord } from './records'

/** Managers choose a department; for the filters of a ledger whose summary is `businessCardApi.departments`. */
export function departmentFilter({
  card,
  department = [],
}: {
  card?: CardRecord
  department?: CardDepartment[]
}) {
  if (card?.user_role !== CardUserRole.manager) return []
  const options = [
    { name: '全部', query: {} },
    ...department.map(({ id, name }) => ({ name, query: { department_id: id } })),
  ]
  return [{ kind: 'choice' as const, title: '部门', placeholder: '全部', options }]
}
