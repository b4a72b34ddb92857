/*
 * Lists the company news page by page, each item with its time of publication and its view count.
 * The rows, the total and the page size live in the model; the list asks it for pages and draws
 * what it holds.
 */
import { useEffect } from 'react';
import { Icons } from '@/components/Icons';
import { ListItem } from '@/components/list/ListItem';
import { PagedList } from '@/components/paging/PagedList';
import { ScreenRoot } from '@/components/ScreenRoot';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { newsIcon } from '@/icons/records';
import { managerNews } from './model';
import { viewCount } from './rules';

export default function ManagerNewsScreen({ navigation }: ScreenProps<'ManagerNews'>) {
  // The names on the left are those of the list's props, since the result is spread into
  // `PagedList`.
  const held = useModel(managerNews, ({ newsDataSource, total, pageSize }) => ({
    dataSource: newsDataSource,
    total,
    pageSize,
  }));

  // Leaving drops the rows and their total together, as one without the other would mislead the
  // list on the next visit. The page size is kept.
  useEffect(() => () => managerNews.resetState('newsDataSource', 'total'), []);

  return (
    <ScreenRoot title="新闻管理">
      <PagedList
        {...held}
        onFetch={managerNews.selectPageNewsManage}
        keyExtractor={({ newsManageId }) => newsManageId}
        renderItem={({ item }) => (
          <ListItem
            icon={<Icons xml={newsIcon} size={20} />}
            headerTitle="总经办"
            contentTitle={item.newsName}
            contentData={[
              { label: '发布时间', value: item.createTime },
              { label: '浏览量', value: viewCount(item) },
            ]}
            btns={[
              {
                label: '查看详情',
                // Only the id is handed over; the details screen reads the content itself.
                onPress: () => navigation.navigate('ManagerNewsDetails', { newsManageId: item.newsManageId }),
              },
            ]}
          />
        )}
      />
    </ScreenRoot>
  );
}
