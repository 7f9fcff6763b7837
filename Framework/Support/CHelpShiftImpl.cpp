/*
 * Passes the support calls on to the engine's SupportDesk. The dialog and the conversation both go
 * through show, which builds a configuration from metadata and tags, opens the screen with the
 * function it was given, and then registers the callback for the end of the session. The user's
 * id, the language and the request for the unread count go straight through.
 */
#include "Framework/Support/CHelpShiftImpl.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/SupportDesk.h"
#include "Framework/Engine/CEngine.h"

#include <algorithm>

namespace Zentik
{
namespace
{
/// Players who have paid may write at once; others see the help pages first.
engine::Dictionary* createConfiguration(const ISupportService::Metadata& metadata, const ISupportService::Tags& tags)
{
    engine::Dictionary* const details = engine::Dictionary::create();
    for (const auto& [key, value] : metadata)
        details->setObject(engine::String::create(value), key);
    engine::Array* const tagList = engine::Array::create();
    for (const std::string& tag : tags)
        tagList->addObject(engine::String::create(tag));
    // The tags travel inside the metadata as a list under a key of their own.
    details->setObject(tagList, "hs-tags");

    // The tag has to match exactly: "Paid User" gives "always", while "paid user" or no tag at all
    // gives "after_viewing_faqs".
    const bool hasPaid = std::find(tags.begin(), tags.end(), "Paid User") != tags.end();
    engine::Dictionary* const configuration = engine::Dictionary::create();
    configuration->setObject(details, "hs-custom-metadata");
    configuration->setObject(engine::String::create(hasPaid ? "always" : "after_viewing_faqs"), "enableContactUs");
    configuration->setObject(engine::String::create("YES"), "showSearchOnNewConversation");
    configuration->setObject(engine::String::create("yes"), "requireEmail");
    configuration->setObject(engine::String::create("NO"), "showConversationResolutionQuestion");
    return configuration;
}

void show(const ISupportService::Metadata& metadata, const ISupportService::Tags& tags,
          void (*showConfigured)(engine::Dictionary*), void (*sessionEnded)())
{
    // With nothing to tell, the plain help pages open, also for a call of showConversation. A
    // single tag or one entry of metadata is enough for the configured screen.
    if (metadata.empty() && tags.empty())
        engine::SupportDesk::showFAQs();
    else
        showConfigured(createConfiguration(metadata, tags));
    // This and the next step follow on both branches. A null sessionEnded is handed on as it is.
    engine::SupportDesk::registerSessionDelegates(nullptr, sessionEnded);
    getEngine()->setPerformResumeLightLoad(false);
}
}

void CHelpShiftImpl::setUserId(const char* id)
{
    engine::SupportDesk::setUserIdentifier(id ? id : "");
}

void CHelpShiftImpl::showSupportDialog(const Metadata& metadata, const Tags& tags, void (*sessionEnded)())
{
    // showFAQs also has a form without parameters; the parameter type of show picks the one that
    // takes a dictionary.
    show(metadata, tags, &engine::SupportDesk::showFAQs, sessionEnded);
}

void CHelpShiftImpl::showConversation(const Metadata& metadata, const Tags& tags, void (*sessionEnded)())
{
    show(metadata, tags, &engine::SupportDesk::showConversation, sessionEnded);
}

void CHelpShiftImpl::getUnreadMessagesCount(void (*answer)(int count))
{
    engine::SupportDesk::getNotificationCount(true, answer);
}

void CHelpShiftImpl::setLanguage(const std::string& language)
{
    // Only "zh-Hans" is renamed; any other code, such as "en", goes through unchanged.
    engine::SupportDesk::setSDKLanguage(language == "zh-Hans" ? "zh" : language);
}
}
