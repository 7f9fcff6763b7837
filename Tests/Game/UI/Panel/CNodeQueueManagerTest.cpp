/*
 * Tests a queue that puts popups on the farm one at a time, together with a mask. push() enters an
 * empty node with a tag, shown() runs frames and looks for such a tag on the farm, and
 * popNodeFromQueue() closes the popup in front. The farm scene is a shared instance, so the
 * fixture clears the game's own queue before a test and its private one afterwards.
 */
#include "Game/UI/Panel/CNodeQueueManager.h"

#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

namespace
{
constexpr int urgent = 1000000000;

class CNodeQueueManagerTest : public testing::Test
{
protected:
    CNodeQueueManagerTest()
    {
        services->getGraphicsContext()->init();
        queue->enableCheckNode();
        controllers()->getNodeQueueManager()->clearQueue(); // alerts that other tests left waiting
    }
    ~CNodeQueueManagerTest() override
    {
        queue->clearQueue();
        // The check has to stop before the members are destroyed; the queue, declared last, is the
        // first of them to go.
        queue->stopScheduleCheck();
    }

    engine::Node* push(int tag, int priority = 0)
    {
        engine::Node* const node = engine::Node::create();
        node->setTag(tag);
        queue->pushNodeToQueue(node, 10, priority);
        return node;
    }
    /// The tag of the popup that shows, 0 for none.
    int shown()
    {
        // The queue looks at its nodes on a schedule, so frames have to pass before a push or a
        // pop takes effect.
        stage.run(2);
        for (int tag = 1; tag < 10; ++tag)
            if (farm->childByTag(tag))
                return tag;
        return 0;
    }

    const GameServices services;
    Stage stage{{1138, 640}};
    GameScene* const farm = GameScene::sharedInstance();
    const engine::Ref<CNodeQueueManager> queue = engine::Ref<CNodeQueueManager>::adopt(new CNodeQueueManager);
};
}

TEST_F(CNodeQueueManagerTest, ShowsOneAtATimeByPriorityAndArrival)
{
    push(1);
    push(2);
    push(3, 10);
    // Priority 10 goes before the two of 0, which keep the order of their arrival.
    for (const int expected : {3, 1, 2})
    {
        EXPECT_EQ(shown(), expected);
        EXPECT_TRUE(farm->childByTag(KMaskTag));
        EXPECT_TRUE(queue->popNodeFromQueue(true));
    }
    EXPECT_EQ(shown(), 0);
    EXPECT_FALSE(farm->childByTag(KMaskTag));
}

TEST_F(CNodeQueueManagerTest, KeepsWhatIsUrgentUntilTheShownOneHasGone)
{
    engine::Node* const first = push(1);
    EXPECT_EQ(shown(), 1);
    // Even this priority doesn't push a shown popup aside; it has to wait for the pop.
    push(2, urgent);
    EXPECT_TRUE(queue->isNodeQueueTop(first));
    queue->popNodeFromQueue(true);
    EXPECT_EQ(shown(), 2);
}

TEST_F(CNodeQueueManagerTest, GoesOnWhenAPopupLeavesInAnotherWay)
{
    push(1);
    push(2);
    push(3);
    EXPECT_EQ(shown(), 1);
    // The popup is taken from the farm without telling the queue, which has to notice and go on
    // with the next.
    farm->removeChildByTag(1);
    EXPECT_EQ(shown(), 2);
    // 3 is still waiting while 2 is showing, so removal by tag is tried on both.
    queue->removeNodeByTag(3);
    queue->removeNodeByTag(2);
    EXPECT_EQ(shown(), 0);
    EXPECT_EQ(queue->getNodeQueueSize(), 0);
    EXPECT_FALSE(farm->childByTag(KMaskTag));
}

TEST_F(CNodeQueueManagerTest, LeavesTheFarmFreeWhileTheNextOneHasToWait)
{
    push(1);
    push(2);
    EXPECT_EQ(shown(), 1);
    // With the check off, a pop still takes away popup and mask, but the next one waits until the
    // check is on again.
    queue->disableCheckNode();
    queue->popNodeFromQueue(true);
    EXPECT_EQ(shown(), 0);
    EXPECT_FALSE(farm->childByTag(KMaskTag));
    queue->enableCheckNode();
    EXPECT_EQ(shown(), 2);
}

TEST_F(CNodeQueueManagerTest, LetsOpenPanelsGoFirstWhereAsked)
{
    farm->registerLayer("shop");
    // This priority makes the popup wait as long as a layer is registered on the farm.
    push(1, AUTO_SHOW_LAYER_PRIORITY);
    EXPECT_EQ(shown(), 0);
    farm->unregisterLayer("shop");
    EXPECT_EQ(shown(), 1);
}
