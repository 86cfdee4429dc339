// What nearly every page needs comes with the module; of what else pages share, each has a copy in its own file.
import '@/api/ZelvoBaseRequest';
import '@/common/ask';
import '@/common/WaitingView';
import '@/kit/ZelvoAppBar';
import '@/kit/ZelvoCacheNetImageView';
import '@/kit/ZelvoNoDataView';
import '@/kit/ZelvoScaffold';
import '@/toolkit/RefreshView';
