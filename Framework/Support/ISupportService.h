#pragma once

#include <map>
#include <string>
#include <vector>

namespace Zentik
{
/// Help articles and conversations with customer support.
class ISupportService
{
public:
    using Metadata = std::map<std::string, std::string>;
    using Tags = std::vector<std::string>;

    virtual ~ISupportService() = default;

    virtual void init(const std::map<std::string, std::string>& options) = 0;
    virtual void setUserId(const char* id) = 0;
    /// What is known about the player helps support. The function is called when the player comes back to the game.
    virtual void showSupportDialog(const Metadata& metadata, const Tags& tags, void (*sessionEnded)()) = 0;
    virtual void showConversation(const Metadata& metadata, const Tags& tags, void (*sessionEnded)()) = 0;
    virtual void getUnreadMessagesCount(void (*answer)(int count)) = 0;
    virtual void setLanguage(const std::string& language) = 0;
};
}
