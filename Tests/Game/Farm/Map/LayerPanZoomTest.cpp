/*
 * Checks how the camera answers fingers: pinching, dragging with a glide after it, locking, and
 * the speeds at which an object held near an edge pushes it. The stage delivers the touches and
 * runs frames, and contentAt() turns a window point into a point of the content, so a test can
 * tell whether the same spot still lies under the fingers. The current scene is shared, so the
 * destructor sets it back.
 */
#include "Game/Farm/Map/LayerPanZoom.h"

#include "Engine/Base/Array.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using engine::Point;

namespace
{
/// A camera over a content of 2000 x 1200 points, on the second farm, whose box is the content.
class LayerPanZoomTest : public testing::Test
{
protected:
    LayerPanZoomTest()
    {
        controllers()->getSceneManager()->setCurrentScene(SceneTypeSecondFarm);
        // At the scale of 0.5 the content measures 1000 x 600 in a window of 480 x 320, which
        // leaves room to pan both ways.
        camera->setContentSize({2000, 1200});
        camera->setMinScale(0.1f);
        camera->setMaxScale(2);
        camera->setPanBoundsRect({0, 0, 480, 320});
        camera->setScale(0.5f);
        camera->setPosition(Point(240, 160));
        stage.add(camera);
        stage.run();
    }
    ~LayerPanZoomTest() override { controllers()->getSceneManager()->setCurrentScene(SceneTypeDefault); }

    /// What of the content lies under a point of the window.
    Point contentAt(const Point& world) const { return camera->convertToNodeSpace(world); }

    const GameServices services;
    Stage stage;
    engine::Ref<LayerPanZoom> camera{LayerPanZoom::create()};
};
}

TEST_F(LayerPanZoomTest, KeepsTheContentUnderTwoFingers)
{
    // The middle of the two fingers. It wanders to x = 220 after the first move and is back at 240
    // after the second, so the comparison waits for both.
    const Point before = contentAt({240, 160});
    stage.touchBegin({200, 160}, 0);
    stage.touchBegin({280, 160}, 1);
    stage.touchMove({160, 160}, 0);
    stage.touchMove({320, 160}, 1);
    // The fingers go from 80 to 160 points apart, so the scale goes from 0.5 to 1.
    EXPECT_FLOAT_EQ(camera->getScale(), 1); // twice as far apart
    EXPECT_NEAR(contentAt({240, 160}).x, before.x, 0.01f);
    EXPECT_NEAR(contentAt({240, 160}).y, before.y, 0.01f);

    stage.touchMove({-4000, 160}, 0);
    EXPECT_FLOAT_EQ(camera->getScale(), 2); // the limit
    // The distance becomes zero here, and the next move would divide by it if the camera took the
    // ratio blindly.
    stage.touchMove({320, 160}, 0);         // both at one point
    stage.touchMove({310, 160}, 0);
    EXPECT_TRUE(std::isfinite(camera->getScale()));
    stage.touchEnd({310, 160}, 0);
    stage.touchEnd({320, 160}, 1);
}

TEST_F(LayerPanZoomTest, StopsAtTheBoundsAndGlidesOutBeforeThem)
{
    stage.drag({100, 100}, {140, 100});
    const float released = camera->getPositionX();
    // The finger goes 40 points to the right, from the start at 240.
    EXPECT_FLOAT_EQ(released, 280);
    stage.run(3);
    const float gliding = camera->getPositionX();
    EXPECT_GT(gliding, released);
    stage.run(200);
    // A glide that starts with at most 8 points a frame and keeps 0.95 of its speed adds up to
    // less than 8 / 0.05 = 160 points, so it ends before 440.
    EXPECT_LT(camera->getPositionX(), released + 8 / (1 - 0.95f));

    // The two drags ask for more than the content has left, so its corner must stop at the corner
    // of the window.
    stage.drag({100, 100}, {470, 310}, 40);
    stage.drag({10, 10}, {470, 310}, 40);
    EXPECT_TRUE(camera->isMovingOut());
    EXPECT_NEAR(contentAt({0, 0}).x, 0, 0.01f);
    EXPECT_NEAR(contentAt({0, 0}).y, 0, 0.01f);
}

TEST_F(LayerPanZoomTest, LeavesLockedFingersToOthersButForgetsThem)
{
    const Point before = camera->getPosition();
    stage.touchBegin({100, 100});
    camera->lockTouch();
    stage.touchMove({200, 200});
    EXPECT_EQ(camera->getPosition(), before);
    // The end of a touch has to be noted even while locked, or a finger that has left would count
    // in the next pinch.
    stage.touchEnd({200, 200});
    EXPECT_EQ(camera->gettouches()->count(), 0);

    camera->unLockTouch();
    for (int finger = 0; finger < 3; ++finger)
        stage.touchBegin({100.0f + 50 * static_cast<float>(finger), 100}, finger);
    EXPECT_EQ(camera->gettouches()->count(), 2); // the newest two
}

TEST_F(LayerPanZoomTest, TellsWhereADraggedObjectPushesTheCamera)
{
    // Small coordinates give positive speeds and large ones negative, the middle gives none, and
    // in a corner both axes push equally hard.
    const struct
    {
        Point point;
        int edge;
        float horizontal, vertical;
    } cases[] = {{{240, 160}, 0, 0, 0},
                 {{50, 160}, 3, 550, 0},
                 {{430, 160}, 4, -550, 0},
                 {{240, 270}, 1, 0, -550},
                 {{240, 50}, 2, 0, 550},
                 {{0, 0}, 6, 736.396f, 736.396f},
                 {{480, 320}, 7, -736.396f, -736.396f}};
    for (const auto& expected : cases)
    {
        SCOPED_TRACE(expected.edge);
        EXPECT_EQ(camera->frameEdgeWithPoint(expected.point), expected.edge);
        EXPECT_NEAR(camera->horSpeedWithPosition(expected.point), expected.horizontal, 0.01f);
        EXPECT_NEAR(camera->vertSpeedWithPosition(expected.point), expected.vertical, 0.01f);
    }
}
