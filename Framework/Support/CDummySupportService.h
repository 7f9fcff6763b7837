/*
 * Takes every support call and does nothing, so the callbacks for the end of a session and for the
 * unread count are never called, and callers must not wait for them.
 */
#pragma once

#include "Framework/Support/ISupportService.h"

namespace Zentik
{
/// Stands in where no customer support is available.
class CDummySupportService : public ISupportService
{
public:
    void init(const std::map<std::string, std::string>&) override {}
    void setUserId(const char*) override {}
    void showSupportDialog(const Metadata&, const Tags&, void (*)()) override {}
    void showConversation(const Metadata&, const Tags&, void (*)()) override {}
    void getUnreadMessagesCount(void (*)(int)) override {}
    void setLanguage(const std::string&) override {}
};
}
