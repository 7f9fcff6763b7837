#pragma once

#include "Engine/Base/Object.h"
#include "Game/Players/Inbox/MessageData.h"
#include "Game/Players/Inbox/Requests/InboxRequest.h"

#include <memory>
#include <vector>

namespace Zentik
{
class IDataObject;
}
namespace engine
{
class Array;
}

/// Fetches gifts, wishes and system messages.
class GetGiftRequests : public InboxRequest
{
public:
    GetGiftRequests();
    ~GetGiftRequests() override;
    using InboxRequest::process;
    void process(Zentik::IDataObject* root) override;

protected:
    void onEnd(bool success) override;
    void parseGifts(Zentik::IDataObject* gifts, TypeMessage type, engine::Array* messages);
    void parseSystemMessages(Zentik::IDataObject* messages);
    void parseSpecialGifts(Zentik::IDataObject* gifts);
    void parseSurvey(Zentik::IDataObject* survey);

private:
    void stage(std::unique_ptr<SysMsgData> message);
    /// Unread ones first, then those with a gift to take; old ones before new ones.
    void sortSystemMessages(engine::Array& messages);

    std::vector<engine::Ref<MessageData>> m_systemMessages;
};
