#pragma once

#include "Library/Net/HTTP/QMHttpTask.h"

namespace Zentik
{
class CResourceWebRequest;

/// Downloads a resource, however long that takes, and goes on where an earlier attempt was cut off.
class CResourceDownloadTask : public QMHttpTask
{
public:
    CResourceDownloadTask(CResourceWebRequest* request, bool async);

protected:
    int configureKind(CURLKeeper& curl) override;
    int transfer(int& status, char* errorBuffer) override;

private:
    CResourceWebRequest& m_download;
};
}
