#pragma once

#include <cstdint>
#include <map>
#include <string>

namespace rtm
{
/// Hears what the messaging service sends unasked, on the client's thread.
class IPushCallback
{
public:
    virtual ~IPushCallback() = default;

    virtual void kickout() {}
    virtual void push_msg(int64_t /*from*/, int8_t /*mtype*/, const std::string& /*message*/, int64_t /*mid*/,
                          int32_t /*mtime*/)
    {
    }
    virtual void push_group_msg(int64_t /*group_id*/, int64_t /*from*/, int8_t /*mtype*/,
                                const std::string& /*message*/, int64_t /*mid*/, int32_t /*mtime*/)
    {
    }
    virtual void push_broadcast_msg(int64_t /*from*/, int8_t /*mtype*/, const std::string& /*message*/, int64_t /*mid*/,
                                    int32_t /*mtime*/)
    {
    }
    virtual void user_status(const std::map<int64_t, bool>& /*status*/) {}
};
}
