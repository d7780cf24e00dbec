/*
 * Keeps the form that people can fill in, along with the list of their answers. `template` hands
 * out a form by its number, while `submissions` is an open list to which the class itself adds
 * nothing.
 */
import type { FormTemplate } from '@/modules/form/api'
import type { FormSubmission } from '@/utils/api/records/form'
import { refuse, slice } from '../engine'
import { pageCode } from './pictures'

/**
 * A column's `type` decides which further keys it carries, such as `chooseList` for choices or
 * `areas` for branches. Columns without `required` are optional, except that the branch column has
 * two flags of its own. Column ids are distinct within the form.
 */
const welcome: FormTemplate = {
  title: '到店体验预约',
  show_header: 1,
  header: '/static/banner/workshop-plain.svg',
  jump_config: { status: 1, type: 1, urlType: 'images', qrcode: pageCode('/pages/index/index') },
  columns: [
    { id: 1, type: 'single-link-text', title: '姓名', required: 1, tips: '请输入您的姓名', content_type: 1 },
    {
      id: 2,
      type: 'single-link-text',
      title: '手机号',
      required: 1,
      tips: '请输入8至11位手机号',
      content_type: 2,
    },
    {
      id: 3,
      type: 'radio-tool',
      title: '想体验什么',
      required: 1,
      chooseList: [{ title: '手冲咖啡课' }, { title: '花艺沙龙' }, { title: '新品试吃' }],
    },
    {
      id: 4,
      type: 'checked-tool',
      title: '从哪里知道我们',
      chooseList: [{ title: '朋友推荐' }, { title: '商城首页' }, { title: '路过门店' }],
    },
    {
      id: 5,
      type: 'drow-box',
      title: '同行人数',
      required: 1,
      chooseList: [{ title: '1 人' }, { title: '2 人' }, { title: '3 至 5 人' }],
    },
    {
      id: 6,
      type: 'date-tool',
      title: '到店日期',
      required: 1,
      extra_config: { is_show: 1, show_now_day: 1 },
    },
    { id: 7, type: 'time-range', title: '方便的时段', startTitle: '请选择方便的时段' },
    {
      id: 8,
      type: 'city-branch',
      title: '体验门店',
      city_required: 1,
      branch_required: 1,
      areas: [
        { district_id: 10101, area_name: '杭州西湖', branchs: ['文三路店', '古荡店'] },
        { district_id: 20201, area_name: '苏州姑苏', branchs: ['平江路店'] },
        { district_id: 30101, area_name: '上海黄浦', branchs: [] },
      ],
    },
    { id: 9, type: 'city-chose', title: '所在地区' },
    { id: 10, type: 'upload-photo', title: '会员卡或预约截图', total: 3 },
    { id: 11, type: 'multi-text', title: '还有什么想告诉我们', tips: '口味、忌口或其他需要' },
  ],
}

/** The forms that the mall's staff composed, and what people have answered. */
export class Forms {
  /**
   * The number 105 stands here alone, not in the template. Keys are numbers, so the text '105'
   * would find nothing.
   */
  private readonly templates = new Map([[105, welcome]])
  /**
   * `readonly` protects the reference, not the contents: entries can still be pushed.
   */
  readonly submissions: (FormSubmission & { id: number; user_id: number })[] = []

  template(id: number) {
    return this.templates.get(id) ?? refuse('表单不存在')
  }
}

/**
 * Separate `Forms` have separate submissions but share the one `welcome` object, so it mustn't be
 * changed in place.
 */
export const forms = slice(() => new Forms())
