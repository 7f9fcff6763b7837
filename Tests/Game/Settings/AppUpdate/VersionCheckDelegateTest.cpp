/*
 * Drives VersionCheckDelegate with recorded web requests in place of a network and counts the
 * panels that end up on the stage. The steps build on each other: the first demand leaves a panel
 * standing, and the later ones must not add to it. They cover retries after unreadable answers,
 * giving up, and a demand that replaces an earlier one.
 */
#include "Game/Settings/AppUpdate/VersionCheckDelegate.h"

#include "Engine/Base/Array.h"
#include "Engine/Files/Files.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Settings/AppUpdate/CForceUpdateLayer.h"
#include "Library/Debugging/LogTypes.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/JavaMachine.h"
#include "Tests/Support/Stage.h"
#include "Tests/Support/WebRecorder.h"

#include <gtest/gtest.h>

TEST(VersionCheckDelegate, ShowsOnePanelForManyDemands)
{
    const JavaMachine java;
    const GameServices services;
    const Stage stage({1138, 640});
    WebRecorder* const web = WebRecorder::install(*getApp());
    engine::Files::addSearchPath("images");
    engine::Files::addSearchPath("layouts");
    services->getGraphicsContext()->init();

    const auto answer = [web](const std::string& text)
    {
        // Exactly one request may be open at a time. In the loops below this also proves that each
        // unreadable answer but the last has led to a new request.
        ASSERT_EQ(web->requests.size(), 1u);
        // The length includes the closing zero of the string.
        web->requests.front()->receive(text.c_str(), text.size() + 1);
        web->end(true);
    };
    // Nothing in this document calls for an update by itself, so the panel has to come from the
    // true passed to showVersionUpdate().
    const std::string document = R"({"product": "qms.cn.android", "servers": [{"version_min": "1"}],
                                     "versions": {"new": {"version": "1.0"}}})";
    const auto countPanels = [&stage]
    {
        int count = 0;
        for (const engine::Object* const child : *stage.scene()->getChildren())
            count += dynamic_cast<const CForceUpdateLayer*>(child) != nullptr;
        return count;
    };

    VersionCheckDelegate::showVersionUpdate(true);
    // Three unreadable answers are forgiven, and the fourth request still gets its document.
    for (int i = 0; i < 3; ++i)
        answer("no document");
    answer(document);
    EXPECT_EQ(countPanels(), 1) << "the server demands it, whatever the document says";
    EXPECT_FALSE(CForceUpdateLayer::m_strStoreUrl->empty()) << "the only way out leads somewhere";
    VersionCheckDelegate::showVersionUpdate(true);
    answer(document);
    EXPECT_EQ(countPanels(), 1);

    VersionCheckDelegate::showVersionUpdate(true);
    // A fourth unreadable answer uses up the last try: no further request is made, so a broken
    // server isn't asked for ever.
    for (int i = 0; i < 4; ++i)
        answer("no document");
    EXPECT_TRUE(web->requests.empty());

    // Counts children of every type, since a failure could put up something other than the panel.
    const int children = stage.scene()->getChildren()->count();
    VersionCheckDelegate::showVersionUpdate(true);
    VersionCheckDelegate::showVersionUpdate(true);
    // Fails the request at the front after a second demand was made. A demand that has been
    // replaced must end without a trace on the screen.
    web->requests.front()->setError(LogCategory::Network, 500, "out of order");
    web->end(false);
    EXPECT_EQ(stage.scene()->getChildren()->count(), children) << "the second demand has taken the first one's place";
}
