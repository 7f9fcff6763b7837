#include "Framework/Resourcing/CResourceDownloader.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
CResourceDownloader::~CResourceDownloader() = default;

void CResourceDownloader::onWebRequestSuccessed(CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void CResourceDownloader::onWebRequestFailed(CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void CResourceDownloader::download(CResourceWebRequest*)
{
    NOT_BUILT_YET;
}

void CResourceDownloaderPro::download(CResourceWebRequest* request)
{
    CResourceDownloader::download(request);
}
}
