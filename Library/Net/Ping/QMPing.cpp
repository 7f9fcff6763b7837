/*
 * Pings hosts on a background thread and reports the times on the main thread. sendPing queues a
 * request; the thread takes one at a time, pings its hosts in turn and puts it in a second list,
 * which the scheduler's call empties to run the callbacks. Each list has its own mutex. A request
 * belongs to one side at a time, so it needs no lock itself.
 */
#include "Library/Net/Ping/QMPing.h"

#include "Engine/Platform/Log.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Library/Net/Address.h"
#include "Library/Net/Ping/QMIcmpDiagnosisHelper.h"
#include "Library/Net/Ping/QMIcmpTools.h"
#include "Library/Net/Ping/QMPingRequest.h"
#include "Library/Threading/QMThreadPool.h"
#include "Library/Util/Text.h"

#include <netinet/in.h>
#include <sys/socket.h>
#include <sys/time.h>
#include <unistd.h>

#include <memory>

using namespace Zentik;
using namespace engine;

namespace
{
constexpr const char* tag = "ping";
constexpr int longestWait = 1000; ///< milliseconds, and the time of whoever doesn't answer
constexpr unsigned short firstIdentifier = 8000;

struct Server
{
    sockaddr_in address;
    int socket;
};

/// Hosts may come as URLs.
void checkHost(std::string& host)
{
    // Only the scheme and one slash at the end are taken off; a path would stay in the name.
    replaceFirst(host, "http://", "");
    replaceFirst(host, "https://", "");
    if (host.ends_with('/'))
        host.pop_back();
}

/// Negative where the system lets nobody ping.
int openSocket()
{
    // A datagram socket for ICMP needs no root rights on Linux. Its answers come without the IP
    // header, which is why the check can start at the ICMP header.
    const int opened = socket(AF_INET, SOCK_DGRAM | SOCK_CLOEXEC, IPPROTO_ICMP);
    const timeval limit{longestWait / 1000, 0};
    // Without this limit, a host that doesn't answer would hold up the thread, and all later
    // requests, for good.
    if (opened >= 0)
        setsockopt(opened, SOL_SOCKET, SO_RCVTIMEO, &limit, sizeof(limit));
    return opened;
}

// Names are looked up and sockets opened before the first ping goes out. The caller must close the
// sockets.
std::vector<Server> findServers(const std::vector<std::string>& hosts)
{
    std::vector<Server> servers;
    // A copy, because checkHost changes it and the request keeps its hosts as they were.
    for (std::string host : hosts)
    {
        checkHost(host);
        const std::optional<sockaddr_in> address = findAddress(host);
        const int opened = address ? openSocket() : -1;
        if (opened >= 0)
            servers.push_back({*address, opened});
    }
    return servers;
}

// A failed send, silence and a damaged answer all give 1000, so the caller can't tell them apart.
int sendAndrecevPingPacket(const Server& server, unsigned short identifier)
{
    constexpr unsigned short sequence = 0;
    const auto packet = QMIcmpDiagnosisHelper::constructPacketWithSeq(sequence, identifier);
    const long long start = QMIcmpTools::getTimeInMilliseconds();
    logLine(LogLevel::Debug, tag, "ping success add time seq:%d,time:%lld", sequence, start);
    const auto* const address = reinterpret_cast<const sockaddr*>(&server.address);
    if (sendto(server.socket, packet.data(), packet.size(), 0, address, sizeof(server.address)) < 0)
        return longestWait;

    // The system passes on only what answers this very socket.
    char answer[65535];
    // Only one packet is read: if it isn't a valid answer, the host counts as silent.
    const ssize_t length = recv(server.socket, answer, sizeof(answer), 0);
    if (length <= 0 || !QMIcmpDiagnosisHelper::isValidPingResponseWithBuffer(answer, static_cast<size_t>(length)))
        return longestWait;
    const long long duration = QMIcmpTools::getMilliSpan(start);
    logLine(LogLevel::Debug, tag, "ping success and result is, duration:%lld,seq:%d,time:%lld", duration, sequence,
            start);
    return static_cast<int>(duration);
}

void startPingHosts(QMPingRequest& request)
{
    std::vector<int> times;
    // Starts again at 8000 for each request and goes up by one for each server.
    unsigned short identifier = firstIdentifier;
    for (const Server& server : findServers(request.getHostVec()))
    {
        times.push_back(sendAndrecevPingPacket(server, identifier++));
        close(server.socket);
    }
    // Reached when no host had an address or no socket could be opened. Three hosts then get 1000,
    // 1000, 1000.
    if (times.empty())
        times.assign(request.getHostVec().size(), longestWait);
    request.setResponseData(times);
}
}

QMPing* QMPing::getInstance()
{
    // The constructor starts a thread that calls this function too. C++ makes that thread wait
    // until the object is complete.
    static auto* const shared = new QMPing;
    return shared;
}

QMPing::QMPing()
{
    Director::instance()->getScheduler()->schedule({this, &QMPing::dispatchResponseCallbacks}, 0);
    QMThreadPool::CreateThread(&QMPing::threadEntry);
}

void QMPing::sendPing(QMPingRequest* request)
{
    {
        const QMMutexKeeper keeper(m_requestMutex);
        m_requests.push_back(request);
    }
    // Notified after the mutex is released, so the woken thread doesn't run into a lock that is
    // still held.
    m_arrived.Notify();
}

void QMPing::threadEntry()
{
    QMPing* const service = getInstance();
    for (;;)
    {
        QMPingRequest* const request = service->fetchRequest();
        startPingHosts(*request);
        // Taken only after the pings, which can last a second for each host, so the main thread
        // isn't kept waiting. Once in the list, the request must not be touched here.
        const QMMutexKeeper keeper(service->m_doneMutex);
        service->m_done.push_back(request);
    }
}

QMPingRequest* QMPing::fetchRequest()
{
    const QMMutexKeeper keeper(m_requestMutex);
    // Checked again after each wake-up, since one may come while the queue is empty.
    while (m_requests.empty())
        m_arrived.Wait(m_requestMutex);
    QMPingRequest* const next = m_requests.front();
    m_requests.pop_front();
    return next;
}

void QMPing::dispatchResponseCallbacks(float)
{
    std::vector<QMPingRequest*> done;
    {
        const QMMutexKeeper keeper(m_doneMutex);
        // Callbacks run without the lock, so the background thread can go on adding. What it adds
        // meanwhile waits for the next frame.
        done.swap(m_done);
    }
    // The temporary owner deletes the request as soon as its callback has returned.
    for (QMPingRequest* const request : done)
        std::unique_ptr<QMPingRequest>(request)->excuteCallback();
}
