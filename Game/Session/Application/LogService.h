#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"

#include <functional>
#include <map>
#include <string>
#include <vector>

/// Measures the game's socket connection and reports its delays.
class LogService : public engine::Object, public engine::has_slots
{
public:
    static LogService* getInstance();
    ~LogService() override;

    void setLogEnabled(bool enabled) { m_isEnabled = enabled; }
    void setLogServerAddr(const std::string& address) { m_serverAddress = address; }
    void setLogServerPort(int port) { m_serverPort = port; }
    /// Both in seconds.
    void setLogChatInterval(int interval) { m_chatInterval = interval; }
    void setLogPingInterval(int interval) { m_pingInterval = interval; }

    /// Opens the socket and begins to measure, when it is enabled.
    void initSocketService();

private:
    // They only note what happened, and when. The statistics get it a little later, all at once.
    void onConnected();
    void onConnectError();
    void onClose();
    void onReceiveMsg(const std::string& text);
    void pushCallBack(std::function<void()> task);

    void mainThreadLoop(float);
    void scheduleSend();
    void unscheduleSend();
    engine::Callback<float> chatTimer();
    void sendMsg(float);
    void sendMsg(const char* raw);
    void ping(float);
    void measure(const std::string& text, int receiveTime);

    int m_sequence = 0;
    std::map<int, int> m_sentTimes; ///< milliseconds by sequence number
    bool m_isEnabled = false;
    std::string m_serverAddress;
    int m_serverPort = 0;
    int m_chatInterval = 0;
    int m_pingInterval = 0;
    int m_connectStart = 0;
    std::vector<std::function<void()>> m_tasks;
};
