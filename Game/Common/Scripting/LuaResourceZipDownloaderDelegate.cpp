#pragma clang diagnostic ignored "-Wunused-private-field" // until it is built
#include "Game/Common/Scripting/LuaResourceZipDownloaderDelegate.h"

#include "Engine/Platform/NotBuiltYet.h"

LuaResourceZipDownloaderDelegate* LuaResourceZipDownloaderDelegate::sharedInstance(const std::string&, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void LuaResourceZipDownloaderDelegate::zipDownloadSuccess(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void LuaResourceZipDownloaderDelegate::zipDownloadFailure(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void LuaResourceZipDownloaderDelegate::release()
{
    NOT_BUILT_YET;
}
