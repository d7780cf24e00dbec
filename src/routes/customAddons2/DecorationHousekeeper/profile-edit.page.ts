import { h } from 'vue'
import { defineApplication } from '@/modules/application/defineApplication'
import { toast } from '@/platform/toast'
import { withQuery } from '@/utils/page/withQuery'
import { AgentIdentity, housekeeperApi } from './api'
import PictureRecords from './PictureRecords.vue'
import RelativesLinks from './RelativesLinks.vue'
import { folder } from './tabs'

export default withQuery({ id: 0, identity: 0 }, ({ id, identity }) =>
  defineApplication({
    title: '修改资料',
    load: () => housekeeperApi.profile({ id }),
    values: (profile) => ({
      name: '',
      avatar_url: '',
      self_introduce: '',
      cover_image: '',
      ...profile,
      detail_background: profile.detail_background ?? [],
      // The server may have read a number.
      mobile: String(profile.mobile ?? ''),
    }),
    fields: () => [
      {
        name: 'avatar_url',
        kind: 'picture',
        label: '头像',
        required: '请上传头像',
        uploadedText: () => '头像上传成功',
      },
      { name: 'name', kind: 'text', label: '昵称', placeholder: '请输入昵称', required: '请输入昵称' },
      {
        name: 'mobile',
        kind: 'text',
        label: '手机号',
        placeholder: '请输入手机号',
        required: '请输入手机号',
      },
      { name: 'id', kind: 'own', component: () => h(RelativesLinks, { id, identity }) },
      { name: 'self_introduce', kind: 'textarea', label: '自我介绍', placeholder: '请输入...' },
      identity !== AgentIdentity.master && {
        name: 'cover_image',
        kind: 'picture',
        label: '封面展示图',
        text: '上传图片',
        required: '请上传封面展示图',
        uploadedText: () => '封面上传成功',
      },
      { name: 'detail_background', kind: 'own', label: '详情背景', component: PictureRecords },
    ],
    submitText: '确认修改',
    async send(profile) {
      await housekeeperApi.saveProfile(profile, { showLoading: true })
      toast('修改成功')
      return `${folder}/my`
    },
  }),
)
