#include "Game/UI/Tip/CScrollTipsLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Game/UI/Tip/CScrollTipsLayerData.h"
#include "Tests/Support/JavaMachine.h"
#include "Tests/Support/PanelTest.h"

#include <gtest/gtest.h>

using CScrollTipsLayerTest = PanelTest;

namespace
{
/// The middle of the text that begins so, or (0, 0).
engine::Point placeOf(const std::string& beginning, const engine::Node& from)
{
    const auto* const label = dynamic_cast<const engine::Label*>(&from);
    if (label && label->getString().starts_with(beginning))
        return label->convertToWorldSpace({label->getContentSize().width / 2, label->getContentSize().height / 2});
    for (engine::Object* const child : *from.getChildren())
        if (const engine::Point place = placeOf(beginning, *static_cast<engine::Node*>(child));
            place != engine::Point())
            return place;
    return {};
}
}

TEST_F(CScrollTipsLayerTest, ListsHintsAndTellsWholeWhatIsCut)
{
    const JavaMachine java; // measures texts
    EXPECT_FALSE(CScrollTipsLayer::create(nullptr));

    for (const bool multiLine : {false, true})
    {
        CScrollTipsDataLua* const data = CScrollTipsDataLua::create();
        data->setTitle("Good to know");
        data->setScrollCellHeight(76);
        data->addTipsData(5, "panelui_warn.png", "Everything rests while you are away.", nullptr);
        data->addTipsData(1, "icon_greenri.png",
                          "Friends who visit your farm can water its trees and feed its animals once a day.", "");
        data->addTipsData(3, "red_big.png", "A number tells how many wait.", "3");
        const engine::Ref<CScrollTipsLayer> panel = CScrollTipsLayer::create(data, multiLine);
        ASSERT_TRUE(panel);
        stage.add(panel);
        stage.run(5, 0.1f);
        stage.save(multiLine ? "scroll-tips-lines" : "scroll-tips");

        const int children = panel->getChildCount();
        const engine::Point first = placeOf("Friends", *panel);
        const engine::Point second = placeOf("A number", *panel);
        stage.drag(first, first - engine::Point(0, 140));
        stage.run(10, 0.1f);
        stage.tap(second); // it is not cut
        EXPECT_EQ(panel->getChildCount(), children);
        stage.tap(first);
        EXPECT_EQ(panel->getChildCount(), children + !multiLine);
        stage.run(4, 0.1f);
        stage.save(multiLine ? "scroll-tips-lines-tapped" : "scroll-tips-tapped");
        stage.run(4, 1);
        stage.tap({925, 540});
        stage.tap({925, 540});
        stage.run(5, 0.1f);
        EXPECT_FALSE(panel->getParent());
    }
}
