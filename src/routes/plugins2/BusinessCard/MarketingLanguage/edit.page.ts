import { defineApplication } from '@/modules/application/defineApplication'
import { toast } from '@/platform/toast'
import { given } from '@/utils/server/failure'
import { sendOnce } from '@/utils/server/sendOnce'
import { withQuery } from '@/utils/page/withQuery'
import { phraseApi, type PhraseDraft } from './api'
import { asParagraphs, plainText } from './phraseText'

const save = (draft: PhraseDraft) => phraseApi.save(draft, { showDone: true })

/** A new phrase that is among the member's own though no reply has said so. */
async function findAdded({ name, category_id, content }: PhraseDraft) {
  const { list } = await phraseApi.list({ page: 1, limit: 20, category_id, keyword: name })
  const words = plainText(content)
  return list.find((one) => one.is_my === 1 && one.name === name && plainText(one.content) === words)
}

/** `id` opens a phrase of one's own to change it. */
export default withQuery({ id: 0 }, ({ id }) => {
  // A second one could never be deleted.
  const add = sendOnce(save, findAdded, (draft, added) => save({ ...draft, id: added.id }))
  return defineApplication({
    title: id ? '编辑话术' : '新建话术',
    async load() {
      const [categories, phrase] = await Promise.all([
        given(phraseApi.categories()),
        id ? phraseApi.detail({ id }) : undefined,
      ])
      return { categories: categories.filter((category) => category.id > 0), phrase }
    },
    values: ({ phrase }) => ({
      name: phrase?.name ?? '',
      category_id: phrase?.category_id ?? 0,
      content: plainText(phrase?.content ?? ''),
    }),
    fields: (_, { categories }) => [
      { name: 'name', kind: 'text', label: '标题', maxlength: 30, required: '请输入标题' },
      {
        name: 'category_id',
        kind: 'select',
        label: '分类',
        options: categories.map((category) => ({ text: category.name, value: category.id })),
        required: '请选择分类',
      },
      { name: 'content', kind: 'textarea', label: '内容', maxlength: 1000, required: '请输入话术内容' },
    ],
    submitText: '保存',
    async send({ name, category_id, content: words }, { phrase }) {
      // Pictures and links can't be typed here: they stay while the words do.
      const content = phrase && plainText(phrase.content) === words ? phrase.content : asParagraphs(words)
      const draft = { name, category_id, content }
      if (id) await save({ ...draft, id })
      else if (await add(draft)) toast('保存成功')
    },
  })
})
