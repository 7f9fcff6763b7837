/*
 * Tests the bubble that shows a running production, and the time text it shares with other
 * progress displays. Bakery stands in for the producer: the bubble asks it for progress and
 * remaining time, and reports the paid shortcut and the end back to it.
 */
#include "Game/Objects/Building/ProducingStatusUI.h"

#include "Engine/Base/Dictionary.h"
#include "Game/Common/GlobalData.h"
#include "Tests/Support/MapObjects.h"
#include "Tests/Support/PanelTest.h"

#include <gtest/gtest.h>

#include <sstream>

namespace
{
// With 40 left the progress is 1 - 40 / 100 = 0.6. Paying sets left to 0, which makes it 1 and
// lets the bubble find the production finished.
struct Bakery : engine::Object, ProducingStatusUIDelegate
{
    double getProgressPercentage() override { return 1 - left / 100.0; }
    int getRemainingTime() override { return left; }
    int getOpForQuicken() override { return 3; }
    void onQuickenBarClicked() override { left = 0; }
    void onProducingFinished() override { ++finished; }
    int left = 40;
    int finished = 0;
};
}

using ProducingStatusUITest = PanelTest;

TEST_F(ProducingStatusUITest, ShowsTheProgressAndEndsItAtAPrice)
{
    const engine::Ref<StoreData> corn = makeItem({4});
    corn->setName("Corn");
    GlobalData::instance()->getStoreDict()->setObject(corn, "4");
    // Kind 2 without a delegate yields null; the loop below covers kinds 0 and 1.
    EXPECT_FALSE(ProducingStatusUI::create(2, "4", nullptr, true, true));

    for (const int kind : {0, 1})
    {
        Bakery bakery;
        const engine::Ref<ProducingStatusUI> bubble = ProducingStatusUI::create(kind, "4", &bakery, true, true);
        ASSERT_TRUE(bubble);
        bubble->setPosition(500, 200);
        stage.add(bubble);
        bubble->internetImageReady("localItemResources/4.png", "4", "item");
        stage.run(10, 0.1f);
        stage.save("progress-" + std::to_string(kind));
        // The point is in the bubble's own coordinates and depends on the kind, as the two layouts
        // have the button in different places.
        stage.tap(bubble->convertToWorldSpace(kind == 0 ? engine::Point(342, 44) : engine::Point(310, 30)));
        stage.run(6, 0.2f);
        EXPECT_EQ(bakery.finished, 1);
        stage.run(6, 0.2f);
        // Another 1.2 s with nothing left must not report the end a second time.
        EXPECT_EQ(bakery.finished, 1);
        bubble->onFinished();
        stage.run(10);
        stage.save("progress-done-" + std::to_string(kind));
        bubble->destroy();
        stage.run(5, 0.1f);
        EXPECT_FALSE(bubble->getParent());
    }
    // The store dictionary belongs to a singleton, so the corn would otherwise stay for later
    // tests.
    GlobalData::instance()->getStoreDict()->removeAll();
}

TEST(ProgressInterface, TellsTheTimeInHours)
{
    struct Widget : ProgressInterface
    {
        Widget() : ProgressInterface(nullptr, true) {}
    } widget;
    // 3725 is 1 * 3600 + 2 * 60 + 5. The second value shows that hours run past 99 and aren't
    // turned into days.
    for (const auto& [seconds, text] : {std::pair(3725, "01 : 02 : 05"), std::pair(360000, "100 : 00 : 00")})
    {
        std::stringstream out;
        widget.getStringOfRemainingTime(seconds, out);
        EXPECT_EQ(out.str(), text);
    }
}
