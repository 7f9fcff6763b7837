/*
 * Sets up and runs the transfer of one resource request, so that a retry can continue from the
 * bytes already received. configureKind asks for the rest according to the request's response
 * size, and transfer resets that size when the server refuses the range.
 */
#include "Framework/Resourcing/CResourceDownloadTask.h"

#include "Framework/Resourcing/CResourceWebRequest.h"
#include "Library/Net/HTTP/CURLOptions.h"

namespace Zentik
{
// The request is kept by reference, so it must outlive the task.
CResourceDownloadTask::CResourceDownloadTask(CResourceWebRequest* request, bool async)
    : QMHttpTask(request, request->getPriority(), async), m_download(*request)
{
}

int CResourceDownloadTask::configureKind(CURLKeeper& curl)
{
    CURLOptions options(curl);
    // An HTTP status of 400 or more becomes a curl error, so an error page isn't taken for the
    // file's contents.
    options
        .set(CURLOPT_TIMEOUT, 0L) // silence ends it
        .set(CURLOPT_FAILONERROR, 1L);
    // With 1000 bytes received, the transfer starts at offset 1000, the first byte still lacking.
    // With none, the whole file is asked for.
    if (const size_t arrived = m_download.getResponseSize())
        options
            .set(CURLOPT_RESUME_FROM_LARGE, static_cast<curl_off_t>(arrived))
            // What has arrived is counted unpacked.
            .set(CURLOPT_ACCEPT_ENCODING, static_cast<const char*>(nullptr));
    return options.error();
}

int CResourceDownloadTask::transfer(int& status, char* errorBuffer)
{
    constexpr int nothingBehind = 416;
    const int error = QMHttpTask::transfer(status, errorBuffer);
    // Where the server can't go on, the next attempt begins anew.
    if (error == CURLE_RANGE_ERROR || status == nothingBehind)
        m_download.dropResponse();
    return error;
}
}
