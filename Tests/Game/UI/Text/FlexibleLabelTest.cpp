#include "Game/UI/Text/FlexibleLabel.h"

#include "Engine/Base/Array.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

namespace
{
class FlexibleLabelTest : public testing::Test
{
protected:
    FlexibleLabelTest() { services->getGraphicsContext()->init(); }

    /// The runs, with a slash before each line but the first.
    static std::string lines(FlexibleLabel* label)
    {
        std::string text;
        for (engine::Object* const child : *label->getChildren())
            for (engine::Object* const run : *static_cast<engine::Node*>(child)->getChildren())
            {
                const auto* const each = static_cast<engine::Label*>(run);
                text += (each->getTag() == 999 ? "/" : "|") + each->getString();
            }
        return text;
    }

    struct Line
    {
        float left;
        float right;
    };
    /// Where they stand in the label's box.
    static std::vector<Line> places(FlexibleLabel* label)
    {
        std::vector<Line> places;
        for (engine::Object* const child : *label->getChildren())
            for (engine::Object* const run : *static_cast<engine::Node*>(child)->getChildren())
            {
                const auto* const each = static_cast<engine::Label*>(run);
                const float left = static_cast<engine::Node*>(child)->getPositionX() + each->getPositionX();
                if (each->getTag() == 999)
                    places.push_back({left, left});
                places.back().right = left + each->getContentSize().width;
            }
        return places;
    }

    const GameServices services;
    Stage stage{{1138, 640}};
    const CFontManager::fontConfig font{"", 24, {90, 54, 22}};
};
}

TEST_F(FlexibleLabelTest, BreaksRunsAndLinesAtTagsAndBlanks)
{
    const struct
    {
        const char* text;
        const char* lines;
    } cases[] = {{"x[fontColor=255,0,0]y[fontColor=default]z", "/x|y|z"},
                 {"[fontSize=8]x", "/|x"},
                 {"x[abc", "/x|[abc"},
                 {"x[", "/x|["},
                 {"a]b", "/a]b"},
                 {"The quick brown fox", "/The quick/brown fox"},
                 {"中文文本中文文本中文文本", "/中文文本中文/文本中文文本"}};
    for (const auto& [text, expected] : cases)
        EXPECT_EQ(lines(FlexibleLabel::create(text, {140, 100}, &font)), expected) << text;
}

TEST_F(FlexibleLabelTest, TagsChangeTheFontUntilTheyTakeItBack)
{
    FontInfo info;
    info.reset(font);
    EXPECT_TRUE(parseKeyString("[fontColor= 1,2,300]", info));
    EXPECT_EQ(info.color, (engine::Color3B{1, 2, 44}));
    EXPECT_FALSE(parseKeyString("[fontColor=255]", info));
    EXPECT_FALSE(parseKeyString("[bold]", info));
    EXPECT_TRUE(parseKeyString("[colour=7,7,7]", info));
    EXPECT_TRUE(parseKeyString("[fontName=GillSans.ttf]", info));
    EXPECT_TRUE(parseKeyString("[fontSize=default]", info));
    EXPECT_EQ(info.color, (engine::Color3B{1, 2, 44}));
    EXPECT_EQ(info.name, "GillSans.ttf");
    EXPECT_TRUE(parseKeyString("[any=x]", info));
    EXPECT_EQ(info.color, font.color);
    EXPECT_EQ(info.name, "");
}

TEST_F(FlexibleLabelTest, LinesShareTheirLeftEndTheirMiddleOrTheirRightEnd)
{
    stage.add(engine::ColorLayer::create({253, 243, 217, 255}));
    for (const int alignment : {0, 1, 2})
    {
        FlexibleLabel* const label = FlexibleLabel::create(
            "Feed the [fontColor=224,80,60]hens[any=] and they lay [fontSize=18]eggs[fontSize=default] every minute, "
            "as long as there is corn.",
            {340, 200}, &font);
        label->setAlignment(alignment);
        label->setPosition(190.f + 370 * alignment, 320);
        stage.add(label);

        const std::vector<Line> lines = places(label);
        ASSERT_GT(lines.size(), 1u);
        for (const Line& line : lines)
        {
            const float found[] = {line.left, (line.left + line.right) / 2, line.right};
            const float expected[] = {0, 170, lines.front().right};
            EXPECT_NEAR(found[alignment], expected[alignment], 0.1f);
        }
    }
    stage.run(2);
    stage.save("flexible-label");
}
