import { Const } from '@/constants/Const';
import TestCatalogueScreen from './TestCatalogueScreen';

export default function TestPackageListScreen() {
  return (
    <TestCatalogueScreen
      title="Danh sách gói cước"
      rows={Const.packageList[0]}
      route="PackageDetailScreen"
      param="idPackage"
    />
  );
}
