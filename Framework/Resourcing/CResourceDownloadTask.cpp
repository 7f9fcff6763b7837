#include "Framework/Resourcing/CResourceDownloadTask.h"

#include "Engine/Base/Object.h"
#include "Framework/Resourcing/CResourceWebRequest.h"
#include "Framework/Resourcing/ResourceDownloadUserData.h"
#include "Library/Net/HTTP/CURLOptions.h"
#include "Library/Net/HTTP/QMHttpClient.h"
#include "Library/Net/HTTP/QMHttpTask.h"
#include "Library/Net/Ping/QMIcmpTools.h"
#include "Library/Threading/QMThreadPool.h"
#include "Library/Util/CStringBuffer.h"

#include <algorithm>
#include <chrono>
#include <sstream>
#include <thread>
#include <utility>

namespace Zentik
{
namespace
{
constexpr auto pause = std::chrono::microseconds(50);

enum Status : int
{
    Whole = 200,
    Rest = 206
};

/// Other than 0 ends the transfer.
int watchSpeed(void* task, curl_off_t, curl_off_t, curl_off_t, curl_off_t)
{
    auto* const download = static_cast<CResourceDownloadTask*>(task);
    curl_off_t speed = 0;
    if (!curl_easy_getinfo(download->getHandle(), CURLINFO_SPEED_DOWNLOAD_T, &speed))
        download->updateDownloadSpeed(static_cast<double>(speed));
    return QMThreadPool::isStopped();
}
}

CResourceDownloadTask::CResourceDownloadTask(CResourceWebRequest* request)
    : QMRunnable(request->getPriority()), m_request(request)
{
}

CResourceDownloadTask::~CResourceDownloadTask()
{
    QMHttpTask::giveUp(m_request);
}

void CResourceDownloadTask::updateDownloadSpeed(double bytesPerSecond)
{
    if (bytesPerSecond <= 0)
        return;
    m_speed.lowest = m_speed.lowest > 0 ? std::min(m_speed.lowest, bytesPerSecond) : bytesPerSecond;
    m_speed.highest = std::max(m_speed.highest, bytesPerSecond);
}

const char* CResourceDownloadTask::getName(const char* fallback) const
{
    const ResourceDownloadUserData* const data = m_request->getDownload();
    return data && data->getWantedResource() ? data->getWantedResource()->getRemotePath() : fallback;
}

void CResourceDownloadTask::Run()
{
    {
        const engine::AutoreleasePool pool;
        int status = QMHttpTask::noAnswer;
        int curlCode = 0;
        int attempts = 0;
        const long long start = QMIcmpTools::getTimeInMilliseconds();
        const bool isDone = tryRepeatedly(status, curlCode, attempts);
        m_request->setLatency(static_cast<unsigned>(QMIcmpTools::getMilliSpan(start)));
        if (!isDone)
            fail(status, curlCode, attempts);
        else if (attempts > 1)
            m_request->setExtraInfo(
                CStringBuffer<1024>("%s downloaded successfully after %d times retry", getName(""), attempts - 1)
                    .toString());
        m_request->getResponseData().push_back('\0');
        if (isDone)
            m_request->postSuccess();
        QMHttpClient::instance()->onResponse(std::exchange(m_request, nullptr));
    }
    delete this;
}

bool CResourceDownloadTask::tryRepeatedly(int& status, int& curlCode, int& attempts)
{
    int limit = m_request->getRetryCount() + 1;
    bool isExtended = false;
    while (!QMThreadPool::isStopped())
    {
        if (attempts == limit && !isExtended)
        {
            limit = std::max(limit, getExtraAttempts());
            isExtended = true;
        }
        else if (attempts)
            std::this_thread::sleep_for(pause);
        if (attempts >= limit)
            return false;
        ++attempts;
        if (download(status, curlCode))
            return true;
    }
    return false;
}

/// A large file on a slow line needs as many attempts as time-outs.
int CResourceDownloadTask::getExtraAttempts() const
{
    const int timeout = QMHttpClient::instance()->getReadTimeout();
    if (m_speed.lowest <= 0 || timeout < 1)
        return 0;
    const ResourceDownloadUserData* const data = m_request->getDownload();
    const uint64_t size = data && data->getWantedResource() ? data->getWantedResource()->getFileSize() : 0;
    const auto bytesPerAttempt = static_cast<uint64_t>(m_speed.lowest * timeout);
    return static_cast<int>(bytesPerAttempt ? size / bytesPerAttempt : 0) + 1;
}

void CResourceDownloadTask::fail(int status, int curlCode, int attempts)
{
    if (status == QMHttpTask::noAnswer)
        status += curlCode;
    m_request->setRetryCount(0);
    const CStringBuffer<1024> message("%s download failed after %d time(s) retry", getName("Unknown file"), attempts);
    m_request->setExtraInfo(message.toString());
    QMHttpTask::fail(*m_request, status, message);
}

bool CResourceDownloadTask::download(int& status, int& curlCode)
{
    ScopedCURL curl;
    char errorBuffer[CURL_ERROR_SIZE + 1] = "";
    curlCode = !curl ? int(CURLE_FAILED_INIT) : configure(curl, errorBuffer);
    if (curlCode)
        return false;

    m_handle = curl.curl();
    curlCode = curl_easy_perform(curl.curl());
    m_handle = nullptr;

    const int answered = QMHttpTask::readHead(curl, *m_request);
    const bool isAnswered = answered != QMHttpTask::noAnswer;
    if (isAnswered)
        status = answered;
    const bool isContent = status == Whole || status == Rest;
    // The next attempt begins anew when the server can't go on where this one ended, or has sent something else.
    if (curlCode == CURLE_RANGE_ERROR || (isAnswered && !isContent))
        m_request->dropResponse();
    if (!curlCode && !isContent)
        curlCode = CURLE_HTTP_RETURNED_ERROR;
    return !curlCode;
}

int CResourceDownloadTask::configure(ScopedCURL& curl, char* errorBuffer)
{
    const std::string& address = m_request->getServiceURL();
    if (const int error = QMHttpTask::ConfigureCURL(curl, errorBuffer, address.starts_with("https")))
        return error;
    std::stringstream parameters;
    m_request->writeParameters(parameters);
    if (const int error = QMHttpTask::configureRequest(curl, *m_request, address + parameters.str()))
        return error;
    return CURLOptions(curl)
        .set(CURLOPT_FOLLOWLOCATION, 1L)
        .set(CURLOPT_FAILONERROR, 1L)
        // Packed bytes can't be counted on.
        .set(CURLOPT_ACCEPT_ENCODING, static_cast<const char*>(nullptr))
        .set(CURLOPT_RESUME_FROM_LARGE, static_cast<curl_off_t>(m_request->getResponseSize()))
        .set(CURLOPT_XFERINFOFUNCTION, &watchSpeed)
        .set(CURLOPT_XFERINFODATA, static_cast<void*>(this))
        .set(CURLOPT_NOPROGRESS, 0L)
        .error();
}
}
