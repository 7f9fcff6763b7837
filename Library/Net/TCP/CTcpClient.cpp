/*
 * Turns a TCP byte stream into text messages and back. onRead moves bytes from the socket to a
 * ring buffer; a reading thread cuts whole messages out of it and passes them to the delegate, so
 * slow delegates don't hold up the socket's thread at once. A semaphore wakes the reader after
 * each write and at the end. The reader is joined before onClose is called.
 */
#include "Library/Net/TCP/CTcpClient.h"

#include "Engine/Platform/Log.h"
#include "Library/Net/TCP/EventReactor.h"
#include "Library/Net/TCP/EventReactorImpl.h"

#include <arpa/inet.h>
#include <sys/socket.h>

#include <array>
#include <cerrno>
#include <chrono>
#include <cstdint>

namespace
{
constexpr size_t longestFrame = 8192;
constexpr size_t prefixSize = sizeof(uint32_t);

std::string encodeMsg(const std::string& text)
{
    // The length is in network byte order and doesn't count itself: "hello" becomes 0, 0, 0, 5 and
    // the five letters, nine bytes in all.
    const uint32_t length = htonl(static_cast<uint32_t>(text.size()));
    return std::string(reinterpret_cast<const char*>(&length), prefixSize) + text;
}
}

CTcpClient::CTcpClient(CTcpClientDelegate* delegate, EventReactor* reactor, const std::string& host, unsigned port)
    : ClientEventHandler(reactor, host, port), m_delegate(delegate), m_received(longestFrame)
{
}

CTcpClient::~CTcpClient()
{
    m_reactor->getReactorImpl()->removeHandler(this);
    // The thread uses members of this object, so it must have ended before they are destroyed.
    finishReading();
}

void CTcpClient::start()
{
    m_reactor->start();
    // A second call starts no second thread; assigning to a running std::thread would end the
    // program.
    if (!m_reader.joinable())
        m_reader = std::thread(&CTcpClient::executeReading, this);
}

void CTcpClient::send(const char* text)
{
    const std::string frame = encodeMsg(text);
    // The limit includes the prefix, so a text may have 8192 - 4 = 8188 bytes, as many as
    // handlePacket accepts.
    if (frame.size() > longestFrame)
        engine::logLine(engine::LogLevel::Error, "tcp", "a message of %zu bytes is too long", frame.size());
    else
        write(frame.data(), frame.size());
}

void CTcpClient::onConnectSuccess()
{
    m_delegate->onConnected();
}

void CTcpClient::onConnectError()
{
    m_delegate->onConnectError();
}

int CTcpClient::handleTimeout(int)
{
    m_delegate->onTimeOut();
    return 0;
}

int CTcpClient::handleClose(int fd)
{
    ClientEventHandler::handleClose(fd);
    finishReading();
    m_delegate->onClose();
    return 0;
}

int CTcpClient::onRead(int fd)
{
    if (m_isOver)
        return -1;
    std::array<char, longestFrame> bytes;
    const size_t room = m_received.getRoom();
    if (room == 0)
    {
        // The rest waits in the socket while the reading thread catches up.
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        return 0;
    }
    const ssize_t count = recv(fd, bytes.data(), room, 0);
    // Zero bytes mean that the server has closed the connection; EAGAIN only means that nothing is
    // there yet.
    if (count <= 0)
        return count < 0 && errno == EAGAIN ? 0 : -1;
    m_received.write(bytes.data(), static_cast<size_t>(count));
    m_news.release();
    return 0;
}

void CTcpClient::executeReading()
{
    for (bool isLast = false; !isLast;)
    {
        m_news.acquire();
        // Read before the buffer is emptied, so that the last pass still delivers whole messages
        // taken in before the end.
        isLast = m_isOver;
        while (handlePacket())
            ;
    }
}

/// False when no whole message waits.
bool CTcpClient::handlePacket()
{
    uint32_t length = 0;
    // Only looks: the prefix stays in the buffer until the whole message can be read with it.
    if (!m_received.pre_read(reinterpret_cast<char*>(&length), prefixSize))
        return false;
    length = ntohl(length);
    // A longer message could never fit into the buffer whole, so waiting for it would not end.
    if (length > longestFrame - prefixSize)
    {
        m_isOver = true;
        disconnect();
        return false;
    }
    std::array<char, longestFrame + 1> frame;
    if (!m_received.read(frame.data(), prefixSize + length))
        return false;
    // The array has one byte more than the longest frame for this zero. An empty message is taken
    // out, but the delegate isn't told.
    frame[prefixSize + length] = 0;
    if (length > 0)
        m_delegate->onReceiveMsg(frame.data() + prefixSize);
    return true;
}

void CTcpClient::finishReading()
{
    // Set before the release, so the woken thread sees it. This can run twice, on closing and in
    // the destructor; the second time there is no thread left to join.
    m_isOver = true;
    m_news.release();
    if (m_reader.joinable())
        m_reader.join();
}
