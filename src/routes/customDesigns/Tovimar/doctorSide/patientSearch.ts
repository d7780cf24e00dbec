/** Over the staff's lists of patients. */
export const patientSearch = {
  kind: 'search',
  placeholder: '搜索就诊人名称',
  clearWaits: true,
  query: (keyword: string) => ({ keyword }),
} as const
