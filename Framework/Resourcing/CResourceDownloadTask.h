#pragma once

#include "Library/Net/HTTP/CURLKeeper.h"
#include "Library/Threading/QMRunnable.h"

namespace Zentik
{
class CResourceWebRequest;

/// Owns the handle of one transfer.
using ScopedCURL = CURLKeeper;

/// Lowest and highest speed seen during a download, bytes a second; 0 until measured.
struct DownloaderSpeed
{
    double lowest = 0;
    double highest = 0;
};

/// Downloads a large resource, and goes on where it was cut off. The request gets its answer even when the task is
/// deleted before it has run.
class CResourceDownloadTask : public QMRunnable
{
public:
    /// Takes over the request, whose delegate is told of the end on the main thread.
    explicit CResourceDownloadTask(CResourceWebRequest* request);
    ~CResourceDownloadTask() override;

    void Run() override;
    /// One attempt. The HTTP status stays as it is when there was no answer.
    bool download(int& status, int& curlCode);

    /// Null between transfers.
    void* getHandle() const { return m_handle; }
    void updateDownloadSpeed(double bytesPerSecond);
    void getDownloadSpeed(DownloaderSpeed& speed) const { speed = m_speed; }

private:
    bool tryRepeatedly(int& status, int& curlCode, int& attempts);
    int getExtraAttempts() const;
    int configure(ScopedCURL& curl, char* errorBuffer);
    void fail(int status, int curlCode, int attempts);
    const char* getName(const char* fallback) const;

    CResourceWebRequest* m_request; ///< null once it was handed on
    void* m_handle = nullptr;
    DownloaderSpeed m_speed;
};
}
