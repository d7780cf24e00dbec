import { h } from 'vue'
import type { Shown } from './types'

/** A text in which no date breaks inside, however narrow its row is. */
export const DatedText = ({ text }: { text: Shown }) =>
  String(text ?? '')
    .split(/(\d{4}-\d\d-\d\d)/)
    .map((part, place) =>
      // After "时间:" no line would end by itself.
      place % 2 ? [h('wbr'), h('span', { style: 'white-space: nowrap' }, part)] : part,
    )
