/*
 * Declares the SupportDesk implementation of the support interface, so that callers can hold it as
 * an ISupportService and delete it through the virtual destructor there.
 */
#pragma once

#include "Framework/Support/ISupportService.h"

namespace Zentik
{
/// Customer support through the engine's SupportDesk.
class CHelpShiftImpl : public ISupportService
{
public:
    // Ignores the options, so calling it changes nothing.
    void init(const std::map<std::string, std::string>&) override {}
    void setUserId(const char* id) override;
    void showSupportDialog(const Metadata& metadata, const Tags& tags, void (*sessionEnded)()) override;
    void showConversation(const Metadata& metadata, const Tags& tags, void (*sessionEnded)()) override;
    void getUnreadMessagesCount(void (*answer)(int count)) override;
    void setLanguage(const std::string& language) override;
};
}
