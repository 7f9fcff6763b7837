#pragma once

#include "Game/Session/WebService/CWebService.h"

#include <map>
#include <string>

/// Sends a gift to one or several friends.
class SendGift : public CWebService
{
public:
    /// Answers several wishes: the receivers by the ids of their requests.
    SendGift(const std::map<std::string, std::string>& receivers, const char* giftId, bool notify);
    /// Answers one wish.
    SendGift(const char* receiver, const char* giftId, const char* wishId, bool notify);
    /// With a message. The ids are texts that may name several.
    SendGift(const char* receivers, const char* giftId, const char* wishIds, const char* giftType, const char* message,
             bool notify);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;

private:
    void initGift(const char* giftId, bool notify);
};
