/*
 * Checks which values the user and web contexts take from the user defaults when they are built,
 * and what their setters do with equal, null or out of range input.
 */
#include "Engine/Files/UserDefaults.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/CWebContext.h"

#include <gtest/gtest.h>

TEST(CQMUserContext, RemembersTheLastStartedVersion)
{
    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    defaults->setString("QMS_LOCAL_VERSION", "");
    CQMUserContext first;
    EXPECT_EQ(first.getVersion(), "");
    first.setVersion("1.2");
    EXPECT_EQ(CQMUserContext().getVersion(), "1.2");

    // The context already holds "1.2", so setting it again must leave this foreign text in the
    // store.
    defaults->setString("QMS_LOCAL_VERSION", "somebody else's");
    first.setVersion("1.2");
    EXPECT_EQ(defaults->getString("QMS_LOCAL_VERSION"), "somebody else's") << "an equal version is not written";
    defaults->setString("QMS_LOCAL_VERSION", "");
}

TEST(CWebContext, StartsAtTheServerOfTheLastForcedReload)
{
    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    const CWebContext usual;
    EXPECT_EQ(usual.getServiceURL().back(), '/');
    EXPECT_EQ(usual.getServerConfURL(), usual.getServiceURL() + "api/server_conf.php");

    defaults->setString("reload_default_url", "https://other.localhost/");
    CWebContext context;
    // The stored address is cleared once the context is built; the checks below show that the
    // context keeps its own copy and uses it as the default too.
    defaults->setString("reload_default_url", "");
    EXPECT_EQ(context.getServiceURL(), "https://other.localhost/");
    EXPECT_EQ(context.getDefaultServiceURL(), context.getServiceURL());

    // Null empties the address instead of being refused.
    context.setServiceURL(nullptr);
    EXPECT_EQ(context.getServiceURL(), "");
    context.addFallbackUrl("https://first.localhost/");
    EXPECT_STREQ(context.getFallbackUrlByIndex(0), "https://first.localhost/");
    // With one fallback added, 0 is the only valid index; those beside it give null.
    EXPECT_FALSE(context.getFallbackUrlByIndex(1));
    EXPECT_FALSE(context.getFallbackUrlByIndex(-1));
}
