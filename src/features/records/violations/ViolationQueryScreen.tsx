/*
 * Shows the violations in two tabs, with a count as badge on the unfinished one. The count is a
 * query under BADGE_KEY, so a pull in either list refreshes it too.
 */
import { useQuery } from '@tanstack/react-query';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Tabs } from '@/components/tabs/Tabs';
import { useUser } from '@/core/hooks/useUser';
import { answeredData } from '@/core/http/apiQuery';
import { getViolationCount } from './api';
import { BADGE_KEY, ViolationList } from './ViolationList';

/**
 * Defined outside the screen so that they stay the same components between renders. Created
 * inside, each render would remount the lists.
 */
const UnFinished = () => <ViolationList type="unFinished" />;
const Finished = () => <ViolationList type="finished" />;

export default function ViolationQueryScreen() {
  const empId = useUser()?.loginName;
  const { data: count } = useQuery({
    queryKey: BADGE_KEY,
    // Until the count arrives it is undefined, and a failed request is not repeated.
    queryFn: async () => answeredData(await getViolationCount({ empId })),
    retry: false,
  });

  return (
    <ScreenRoot title="违章查询记录">
      <Tabs
        list={[
          { key: 'unFinished', title: '未处理完', badge: count, component: UnFinished },
          { key: 'finished', title: '已处理完', component: Finished },
        ]}
      />
    </ScreenRoot>
  );
}
