/*
 * Keeps a socket connection to a configured server and reports how it fares: how long connecting
 * took, how it ended and how late answers come. The socket's signals only queue tasks in m_tasks,
 * and mainThreadLoop() runs them on a timer. A connection starts the chat and ping timers, and an
 * error or a close stops them. Address, port and the enabling flag must be set before
 * initSocketService(), the intervals before the connection is handled.
 */
#include "Game/Session/Application/LogService.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Framework/Serialize/CJSONWriter.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/WebService/SocketService.h"

#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>

#include <utility>

namespace
{
// Waiting doesn't distort the figures, because the handlers take their times before they queue a
// task.
constexpr float secondsBetweenDrains = 5;

/// What the server's statistics learn of the connection.
enum ConnectResult
{
    // The numbers themselves are sent, so changing one changes what the statistics mean.
    Connected = 0,
    ConnectFailed = 1,
    ConnectionClosed = 2
};

engine::Scheduler& getScheduler()
{
    return *engine::Director::instance()->getScheduler();
}

void report(const char* name, int64_t value)
{
    QMGameStateController::instance()->addBIEvent("tcp", actionParameters({{name, std::to_string(value)}}));
}

void send(int passthrough, const char* uri, const char* raw)
{
    rapidjson::Document document(rapidjson::kObjectType);
    Zentik::CJSONWriter writer(document, document);
    writer.addParamStr("passthrough", passthrough);
    writer.addParam("uri", uri);
    // Without raw the key is left out entirely, as for a ping.
    if (raw)
        writer.addParam("raw", raw);
    rapidjson::StringBuffer text;
    writer.toStr(text);
    SocketService::getInstance()->send(text.GetString());
}
}

LogService* LogService::getInstance()
{
    static LogService* const service = new LogService;
    return service;
}

LogService::~LogService() = default;

void LogService::initSocketService()
{
    if (!m_isEnabled)
        return;
    // Connected before the client starts, so that no early result is missed.
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigSocketConnected.connect(this, &LogService::onConnected);
    events->sigSocketConnectError.connect(this, &LogService::onConnectError);
    events->sigSocketClosed.connect(this, &LogService::onClose);
    events->sigSocketMessage.connect(this, &LogService::onReceiveMsg);

    // 0 on WiFi, 1 otherwise.
    report("tcp_net", !QMUtils::isReachableViaWiFi());
    m_connectStart = QMUtils::getMilliCount();
    SocketService::getInstance()->initTcpClient(m_serverAddress.c_str(), static_cast<unsigned>(m_serverPort));
    getScheduler().schedule({this, &LogService::mainThreadLoop}, secondsBetweenDrains);
}

void LogService::onConnected()
{
    // The span is fixed when the signal comes. Started at 1000, connected at 1300 and drained at
    // 4000, it is 300.
    pushCallBack(
        [this, duration = QMUtils::getMilliSpan(m_connectStart)]
        {
            report("tcp_duration", duration);
            report("tcp_connect", Connected);
            scheduleSend();
        });
}

void LogService::onConnectError()
{
    pushCallBack(
        [this]
        {
            report("tcp_connect", ConnectFailed);
            unscheduleSend();
        });
}

void LogService::onClose()
{
    pushCallBack(
        [this]
        {
            report("tcp_connect", ConnectionClosed);
            unscheduleSend();
        });
}

void LogService::onReceiveMsg(const std::string& text)
{
    // The text is copied, since the reference may no longer be valid when the task runs.
    pushCallBack([this, text, receiveTime = QMUtils::getMilliCount()] { measure(text, receiveTime); });
}

void LogService::pushCallBack(std::function<void()> task)
{
    m_tasks.push_back(std::move(task));
}

void LogService::mainThreadLoop(float)
{
    // The list is emptied first, so a task that queues another doesn't disturb the loop; the new
    // one waits for the next round.
    for (const std::function<void()>& task : std::exchange(m_tasks, {}))
        task();
}

void LogService::scheduleSend()
{
    // Without an interval there would be a message in every frame.
    if (m_chatInterval >= 1)
        getScheduler().schedule(chatTimer(), static_cast<float>(m_chatInterval));
    if (m_pingInterval >= 1)
        getScheduler().schedule({this, &LogService::ping}, static_cast<float>(m_pingInterval));
}

void LogService::unscheduleSend()
{
    getScheduler().unschedule(chatTimer());
    getScheduler().unschedule({this, &LogService::ping});
}

engine::Callback<float> LogService::chatTimer()
{
    // sendMsg is overloaded, and the cast picks the timer's version.
    return {this, static_cast<void (LogService::*)(float)>(&LogService::sendMsg)};
}

void LogService::sendMsg(float)
{
    sendMsg("");
}

void LogService::sendMsg(const char* raw)
{
    // Numbers begin at 1, so an answer without one, read as 0, matches no entry.
    send(++m_sequence, "request.Chat", raw);
    m_sentTimes[m_sequence] = QMUtils::getMilliCount();
}

void LogService::ping(float)
{
    send(0, "netutils.RawPing", nullptr);
}

void LogService::measure(const std::string& text, int receiveTime)
{
    Zentik::CJSONReader reader;
    if (!reader.parse(text.data(), text.size()) || !reader.getRootDataObject()->isDictionary())
        return;
    const auto sent = m_sentTimes.find(reader.getRootDataObject()->tryGetInt32("passthrough", 0));
    if (sent == m_sentTimes.end())
        return report("tcp_delay", -1);
    // Sent at 2000 and received at 2180 gives 180, whenever the task runs.
    report("tcp_delay", static_cast<int64_t>(receiveTime) - sent->second);
    // A second answer with the same number therefore counts as unknown and reports -1.
    m_sentTimes.erase(sent);
}
