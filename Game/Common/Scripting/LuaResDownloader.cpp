#include "Game/Common/Scripting/LuaResDownloader.h"

#include "Engine/Platform/NotBuiltYet.h"

LuaResDelegate::LuaResDelegate(CResourceDownloadManager*, Zentik::CRemoteResource*, int)
{
    NOT_BUILT_YET;
}

void LuaResDelegate::zipDownloadSuccess(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void LuaResDelegate::zipDownloadFailure(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void LuaResDelegate::release()
{
    NOT_BUILT_YET;
}

void LuaResDelegate::report(const char*)
{
    NOT_BUILT_YET;
}

CResourceZipDownloaderDelegate* LuaResDownloader::download(Zentik::CRemoteResource*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void LuaResDownloader::release(CResourceZipDownloaderDelegate*)
{
    NOT_BUILT_YET;
}
