// Puts the code that nearly every page needs into the module's main file. Other shared code is copied into the file of
// each page that uses it.
import '@/api/ZelvoBaseRequest';
import '@/common/ask';
import '@/common/WaitingView';
import '@/kit/ZelvoAppBar';
import '@/kit/ZelvoCacheNetImageView';
import '@/kit/ZelvoNoDataView';
import '@/kit/ZelvoScaffold';
import '@/toolkit/RefreshView';
