/*
 * Declares the bridge between the client's thread and the hub. Its callbacks touch no hub state
 * directly but post to the hub, which does the work on the main thread.
 */
#pragma once

#include "Framework/Messaging/Rtm/Client.h"
#include "Framework/Messaging/Rtm/IPushCallback.h"

namespace Zentik
{
class MessageHub;

/// Brings what the messaging client hears on its thread to the hub on the main thread.
class RTMCallback : public rtm::IPushCallback
{
public:
    explicit RTMCallback(MessageHub& hub) : m_hub(hub) {}

    void connectionCallback(rtm::ConnState state);

    void kickout() override;
    void push_msg(int64_t from, int8_t mtype, const std::string& message, int64_t mid, int32_t mtime) override;
    void push_group_msg(int64_t group_id, int64_t from, int8_t mtype, const std::string& message, int64_t mid,
                        int32_t mtime) override;
    void push_broadcast_msg(int64_t from, int8_t mtype, const std::string& message, int64_t mid,
                            int32_t mtime) override;
    void user_status(const std::map<int64_t, bool>& status) override;

private:
    // Defined in the .cpp file, so it can be instantiated only there.
    template <class Push>
    void dispatch(int64_t xid, int64_t from, int8_t mtype, const std::string& message, int64_t mid, int32_t mtime);

    // Not owned: the hub must outlive this object.
    MessageHub& m_hub;
};
}
