#pragma once

#include <functional>
#include <string>
#include <utility>
#include <vector>

/// Hosts to ping, and who is told their times.
class QMPingRequest
{
public:
    /// Gets milliseconds in the order of the hosts. Hosts without an address are left out, unless none has one.
    using Callback = std::function<void(std::vector<int>)>;

    QMPingRequest(std::vector<std::string> hosts, Callback callback)
        : m_hosts(std::move(hosts)), m_callback(std::move(callback))
    {
    }

    const std::vector<std::string>& getHostVec() const { return m_hosts; }
    void setResponseData(std::vector<int>& times) { m_times.swap(times); }
    void excuteCallback() const { m_callback(m_times); }

private:
    std::vector<std::string> m_hosts;
    std::vector<int> m_times;
    Callback m_callback;
};
