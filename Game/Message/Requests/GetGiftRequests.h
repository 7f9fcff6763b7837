/*
 * Declares a web service call whose answer enters through process, with protected parsers for
 * gifts, system messages, special gifts and a survey.
 */
#pragma once

#include "Game/Message/MessageData.h"
#include "Game/WebService/CWebService.h"

namespace Zentik
{
class IDataObject;
}
namespace engine
{
class Array;
}

/// Fetches gifts, wishes and system messages.
class GetGiftRequests : public CWebService
{
public:
    GetGiftRequests();
    ~GetGiftRequests() override;
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;

protected:
    // Type and target array come from the caller, so one parser can serve several kinds of entry.
    void parseGifts(Zentik::IDataObject* gifts, TypeMessage type, engine::Array* messages);
    void parseSystemMessages(Zentik::IDataObject* messages);
    void parseSpecialGifts(Zentik::IDataObject* gifts);
    void parseSurvey(Zentik::IDataObject* survey);
};
