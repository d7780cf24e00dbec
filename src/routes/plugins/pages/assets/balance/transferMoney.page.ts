import { h } from 'vue'
import krEmpty from '@/components/krEmpty.vue'
import { navBack } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { transferOf, transferQuery } from './transfers'

const brokenLink = () => h(krEmpty, { text: '配置错误', btnText: '返回', onClick: navBack })

export default withQuery(transferQuery, (query) => transferOf(query) ?? brokenLink)
