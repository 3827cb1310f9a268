import { Const } from '@/constants/Const';
import TestCatalogueScreen from './TestCatalogueScreen';

export default function TestServiceListScreen() {
  return (
    <TestCatalogueScreen
      title="Danh sách dịch vụ"
      rows={Const.serviceList[0]}
      route="ServiceDetailScreen"
      param="idService"
    />
  );
}
