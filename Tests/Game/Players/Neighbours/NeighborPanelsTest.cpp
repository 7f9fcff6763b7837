/*
 * Runs small panels on a stage frame by frame and checks when they leave, what text they show and
 * where they place nodes. Sixty frames make one second, and waits are given in frames. Text is
 * read from the first label in a panel's tree that isn't empty.
 */
#include "Engine/Base/Array.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Text/Label.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Players/Neighbours/ListPanel/MergeTwoNodes.h"
#include "Game/Players/Neighbours/NeighborDriftBottle.h"
#include "Game/Players/Visit/NeighborBarnLayer.h"
#include "Tests/Support/PanelTest.h"

using engine::Node;

namespace
{
class NeighborPanelsTest : public PanelTest
{
protected:
    static std::string findText(const Node& node)
    {
        if (const auto* const label = dynamic_cast<const engine::Label*>(&node))
            return label->getString();
        // Goes depth first, past children without text. getChildren must give an array for leaves
        // as well.
        for (engine::Object* const child : *node.getChildren())
            if (const std::string text = findText(*static_cast<Node*>(child)); !text.empty())
                return text;
        return "";
    }

    static Node* makeNode(float width, float height)
    {
        Node* const node = Node::create();
        node->setContentSize({width, height});
        return node;
    }
};
}

TEST_F(NeighborPanelsTest, TheBarnStaysUntilTheLastProductHasCome)
{
    constexpr int second = 60; ///< frames
    // The returned reference keeps the barn alive after it has left the stage, so getParent can
    // still be asked.
    const auto show = [this](int products)
    {
        NeighborBarnLayer* const barn = NeighborBarnLayer::create();
        stage.add(barn);
        for (int i = 0; i < products; ++i)
            barn->barnAppear();
        return engine::Ref<NeighborBarnLayer>(barn);
    };

    const engine::Ref<NeighborBarnLayer> barn = show(2);
    stage.run(second);
    barn->barnScale();
    stage.run(2 * second);
    EXPECT_TRUE(barn->getParent());
    barn->barnScale();
    // Both products have come and the barn is leaving; the next barnAppear must call it back.
    stage.run(40); // it begins to go
    barn->barnAppear();
    stage.run(2 * second);
    EXPECT_TRUE(barn->getParent()) << "one more is on its way";
    barn->barnScale();
    stage.run(2 * second);
    EXPECT_FALSE(barn->getParent());

    const engine::Ref<NeighborBarnLayer> late = show(1);
    late->barnScale(); // before the barn has appeared
    stage.run(2 * second);
    EXPECT_FALSE(late->getParent());
}

TEST_F(NeighborPanelsTest, TheBottleCountsDownToTheNextPlayers)
{
    // Fetched 100 seconds ago, with an hour between fetches: 3600 - 100 = 3500 seconds, or 58:20.
    // The 130 frames below are two seconds and ten frames, which gives 58:18.
    ServerStoredData::instance()->setIntegerForKey("Neighbor_Random_Players_Last_Fetch_Time",
                                                   static_cast<int>(engine::Clock::seconds()) - 100);
    DriftBottleIconLayer* const icon = DriftBottleIconLayer::create({100, 100});
    ASSERT_TRUE(icon);
    stage.add(icon);
    icon->updateStatus(true);
    EXPECT_EQ(findText(*icon), "58:20");
    stage.run(130);
    EXPECT_EQ(findText(*icon), "58:18");
}

TEST_F(NeighborPanelsTest, TwoNodesStandSideBySideOrOneAboveTheOther)
{
    Node* const first = makeNode(10, 4);
    Node* const second = makeNode(6, 8);
    const Node* const row = MergeTwoNodes(first, second, 2, 1);
    // In a row the widths and the gap add up, 10 + 2 + 6 = 18, and the larger height counts.
    // Positions are centres: 10 + 2 + 3 = 15.
    EXPECT_EQ(row->getContentSize(), engine::Size(18, 8));
    EXPECT_EQ(first->getPosition(), engine::Point(5, 4));
    EXPECT_EQ(second->getPosition(), engine::Point(15, 4));

    Node* const above = makeNode(10, 4);
    Node* const below = makeNode(6, 8);
    const Node* const column = MergeTwoNodes(above, below, 2, 2);
    // In a column the heights add up, 4 + 2 + 8 = 14. With y upwards the first node's centre lies
    // at 8 + 2 + 2 = 12.
    EXPECT_EQ(column->getContentSize(), engine::Size(10, 14));
    EXPECT_EQ(above->getPosition(), engine::Point(5, 12));
    EXPECT_EQ(below->getPosition(), engine::Point(5, 4));
    EXPECT_FALSE(MergeTwoNodes(makeNode(1, 1), nullptr, 0, 1));
}
