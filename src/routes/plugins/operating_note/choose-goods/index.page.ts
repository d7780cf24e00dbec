import { defineComponent, h } from 'vue'
import PostGoodsPicker from '@/modules/posts/PostGoodsPicker.vue'

export default defineComponent({ render: () => h(PostGoodsPicker, { search: '' }) })
