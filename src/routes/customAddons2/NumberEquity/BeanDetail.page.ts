/*
 * Shows one project's beans by day, with totals above and filters for project and dates. The
 * options load as page info, while the days and totals come together from `numberEquityApi.beans`,
 * whose query each filter changes. The flag `is_show_self` in that reply decides, for the head and
 * the rows alike, whether the member's own figures appear.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { numberEquityApi, type ProjectOption } from './api'

export default withQuery({ equity_id: 0 }, ({ equity_id }) => {
  /** The page's own project is there before the options have come, and when it isn't among them. */
  const withOwn = (projects: ProjectOption[] = []) =>
    projects.some(({ value }) => value === equity_id)
      ? projects
      : [{ label: '项目名称', value: equity_id }, ...projects]

  return defineLedger({
    title: '营业豆明细',
    info: async () => ({ projects: (await numberEquityApi.options()) ?? [] }),
    head: (_, { is_show_self, my_total_beans, total_beans }) => ({
      person: false,
      isOfList: true,
      figures: [
        ...(is_show_self ? [{ title: '我的历史营业豆', value: my_total_beans }] : []),
        { title: '项目历史营业豆', value: total_beans },
      ],
    }),
    list: numberEquityApi.beans,
    query: { dates: '' },
    unpaged: true,
    emptyText: '',
    filters: ({ projects }) => {
      const options = withOwn(projects)
      // An index is found even for a project outside the options: with id 9 and options 1 to 3,
      // `withOwn` has put 9 in front, at index 0.
      const initial = options.findIndex(({ value }) => value === equity_id)
      return [
        {
          kind: 'choice',
          title: '项目名称',
          placeholder: options[initial]?.label,
          options: options.map(({ label, value }) => ({ name: label, query: { equity_id: value } })),
          initial,
        },
        {
          kind: 'range',
          placeholder: '开始时间 至 结束时间',
          // Without a start date the falsy value passes through, so no text like
          // "undefined,undefined" is sent.
          query: ({ startDate, endDate }) => ({ dates: startDate && `${startDate},${endDate}` }),
        },
      ]
    },
    row: (day, { is_show_self }) => ({
      icon: 'calendar-o',
      title: day.date,
      lines: {
        ...(is_show_self && { 我的营业豆: day.my_day_beans }),
        今日营业豆: day.day_beans,
      },
    }),
  })
})
