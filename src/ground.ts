// Code that nearly every page needs, for the module's main file. Other shared code is copied into each page's file.
import '@/api/ZelvoBaseRequest';
import '@/common/ask';
import '@/common/WaitingView';
import '@/kit/ZelvoAppBar';
import '@/kit/ZelvoCacheNetImageView';
import '@/kit/ZelvoNoDataView';
import '@/kit/ZelvoScaffold';
import '@/toolkit/RefreshView';
