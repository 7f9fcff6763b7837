/*
 * Checks that kinds of icons are found by their names and that pictures are scaled into the size
 * of their node.
 */
#include "Game/UI/Widget/IconNode.h"

#include "Engine/Files/Files.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/UI/Widget/IconNodeUtil.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

TEST(IconNodeUtil, KnowsKindsByTheirNames)
{
    const struct
    {
        const char* name;
        IconType type;
    } cases[] = {{"reward_points", IconType_RC}, {"12345", IconType_Item},
                 {"0", IconType_None},           {"", IconType_None},
                 {nullptr, IconType_None},       {"dp", IconType_DevelopPoints},
                 {"Coins", IconType_None},       {"friendly_points", IconType_FriendlyPoints}};
    for (const auto& [name, type] : cases)
        EXPECT_EQ(IconNodeUtil::getIconType(name), type) << (name ? name : "null");
    // The way back from type to name to type. Types with an empty name are skipped, since an empty
    // name means IconType_None.
    for (int type = IconType_Item; type <= IconType_PetCookie; ++type)
        if (const char* const name = IconNodeUtil::getTypeName(static_cast<IconType>(type)); *name)
            EXPECT_EQ(IconNodeUtil::getIconType(name), type);
}

TEST(IconNode, FitsEveryKindsPictureIntoItsSize)
{
    const GameServices services;
    Stage stage({1138, 640});
    engine::Files::addSearchPath("images");
    services->getGraphicsContext()->init();
    services->getTextureManager()->loadTextureSheet("general.plist");
    int shown = 0;
    for (int type = IconType_Coins; type <= IconType_PetCookie; ++type)
    {
        IconNode* const icon = IconNode::create({40, 40});
        icon->setIcon(static_cast<IconType>(type), 0);
        // Eight icons stand in a row. The tenth, with shown at 9, gets x = 30 + 1 * 56 = 86 and y
        // = 280 - 1 * 60 = 220.
        icon->setPosition(static_cast<float>(30 + shown % 8 * 56), static_cast<float>(280 - shown / 8 * 60));
        stage.add(icon);
        // No picture is expected for this kind. As shown doesn't grow, the next icon takes the
        // same place.
        if (type == IconType_Path)
            continue;
        ++shown;
        ASSERT_TRUE(icon->getIcon()) << type;
        // The extra 0.01 leaves room for rounding when a picture is scaled to 40.
        EXPECT_LE(icon->getIcon()->getBoundingBox().size.width, 40.01f);
    }
    stage.run();
    stage.save("icons");
}
