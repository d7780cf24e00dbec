import memberInfo from './memberInfo.vue'
import orderIconGroup from './orderIconGroup.vue'

/** Blocks that only the user centre has. */
export const userBlocks = {
  'member-info': memberInfo,
  'order-icon-group': orderIconGroup,
}
