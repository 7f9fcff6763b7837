/*
 * Feeds JSON text to GetInitData_MysteryBox::parse and reads the item rates back through the
 * controller's MysteryBoxContext, to show how much of a partly broken answer is kept.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Goods/GiftBox/MysteryBox/GetInitData_MysteryBox.h"
#include "Game/Goods/GiftBox/MysteryBox/MysteryBoxController.h"
#include "Game/Goods/GiftBox/MysteryBox/MysteryBoxData.h"
#include "Tests/Game/Session/WebService/InitData/Farm.h"

#include <gmock/gmock.h>

namespace
{
class MysteryBoxSection : public Farm
{
protected:
    static void parse(const std::string& text)
    {
        Zentik::CJSONReader reader;
        ASSERT_TRUE(reader.parse(text.data(), text.size())) << text;
        GetInitData_MysteryBox::parse(reader.getRootDataObject());
    }
};
}

TEST_F(MysteryBoxSection, KeepsWhatStandsBeforeAFault)
{
    // Taken before the first parse and used after the last one, so the parser has to fill this
    // same context.
    MysteryBoxContext& boxes = *controllers()->getMysteryBoxController()->getMysteryBoxContext();
    // In list 1 the bare text ends the reading: rate 30 stays, while id 11 with 70 behind it is
    // lost. List 3 holds objects only, so it is read through: a quoted "20" counts as 20, a
    // missing rate becomes 0, and a missing id doesn't matter.
    parse(R"({"1": [{"id": 10, "item_rate": 30}, "x", {"id": 11, "item_rate": 70}],
        "2": "none", "3": [{"item_rate": "20"}, {"id": 12}, {"item_rate": 80}]})");
    const auto getRates = [&boxes](int id) { return boxes.getMBoxData(id)->getItemRate(); };
    EXPECT_THAT(getRates(1), testing::ElementsAre(30));
    EXPECT_FALSE(boxes.getMBoxData(2));
    EXPECT_THAT(getRates(3), testing::ElementsAre(20, 0, 80));
    parse("{}");
    EXPECT_TRUE(boxes.getMBoxData(1)) << "an empty answer takes nothing away";
}
