// What nearly every page needs comes in one file with the module: a dozen small files take longer to start.
import '@/api/ZelvoBaseRequest';
import '@/common/WaitingView';
import '@/kit/ZelvoAppBar';
import '@/kit/ZelvoCacheNetImageView';
import '@/kit/ZelvoCardShapedContainer';
import '@/kit/ZelvoNoDataView';
import '@/kit/ZelvoRow';
import '@/kit/ZelvoScaffold';
import '@/toolkit/RefreshView';
