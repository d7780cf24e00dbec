import { h } from 'vue'
import CommentSuccessPage from '@/modules/goods/CommentSuccessPage.vue'
import { specialPage } from '../../specialPage'

export default specialPage(() => h(CommentSuccessPage, { success: { msg: '评价成功', type: 'comment' } }))
