/*
 * Shows a long message in a popup and checks which taps close it.
 */
#include "Game/Objects/Popups/ActMsgLayer.h"

#include "Engine/Files/Files.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

TEST(ActMsgLayer, StaysUntilThePlayerHasRead)
{
    const GameServices services;
    Stage stage({1138, 640});
    engine::Files::addSearchPath("images");
    services->getGraphicsContext()->init();
    services->getLocalizationManager()->init();
    // The test's own reference keeps the panel alive after it has left the stage, so getParent can
    // still be asked.
    const engine::Ref<ActMsgLayer> panel(ActMsgLayer::create());
    ASSERT_TRUE(panel);
    EXPECT_TRUE(panel->addMsg("Friends can help you to build the greenhouse. Ask them for glass and nails, or look for "
                              "both in the shop."));
    stage.add(panel);
    stage.run(60);
    stage.save("message_popup");
    // The middle of the 1138 x 640 window, which lies on the panel but not on its button; such a
    // tap must not close it.
    stage.tap({569, 320});
    stage.run(60);
    EXPECT_TRUE(panel->getParent());
    stage.tap({569, 128}); // the button on the lower edge
    stage.run(60);
    EXPECT_FALSE(panel->getParent());
}
