/*
 * Checks when the Director swaps scenes, runs posted calls, lets time pass and fits a design size
 * onto a surface. Stageable scenes write their entries, exits and destruction to a shared string,
 * and the tests compare its exact order. That string must outlive the scenes, as even their
 * destructor writes to it. Frames are driven by hand with a chosen length, which makes timers and
 * transitions predictable.
 */
#include "Engine/Scene/Director.h"

#include "Engine/Action/Motion.h"
#include "Tests/Engine/Scene/RunningScene.h"

#include <gtest/gtest.h>

#include <thread>

using namespace engine;

namespace
{
struct Stageable : Scene
{
    static Stageable* create(std::string& log, char name)
    {
        auto* const scene = make<Stageable>();
        scene->log = &log;
        scene->name = name;
        return scene;
    }
    ~Stageable() override { note('~'); }
    // Two characters for each event, name before kind: "ae" says that a has entered.
    void note(char what) { (*log += name) += what; }
    void onEnter() override
    {
        Scene::onEnter();
        note('e');
        // The exchange empties successor before the call, so entering again wouldn't replace the
        // scene a second time.
        if (successor)
            Director::instance()->replaceScene(std::exchange(successor, nullptr));
    }
    void onEnterTransitionDidFinish() override
    {
        Scene::onEnterTransitionDidFinish();
        note('f');
    }
    void onExit() override
    {
        Scene::onExit();
        note('x');
    }
    void replace(float) { Director::instance()->replaceScene(std::exchange(successor, nullptr)); }

    std::string* log = nullptr;
    char name = 0;
    Ref<Scene> successor;
};
}

TEST(Director, ReplacesTheSceneAtOnce)
{
    RunningScene stage;
    std::string log;
    stage.director->replaceScene(Stageable::create(log, 'a'));
    EXPECT_EQ(log, "aeaf");

    // From a timer of the old scene, which lives until the end of the frame.
    auto* const a = static_cast<Stageable*>(stage.director->getRunningScene());
    a->successor = Stageable::create(log, 'b');
    a->schedule({a, &Stageable::replace});
    stage.frames(2, 0.1);
    EXPECT_EQ(log, "aeafaxbebfa~");

    // The new scene goes on to the next one while it enters.
    log.clear();
    Stageable* const c = Stageable::create(log, 'c');
    c->successor = Stageable::create(log, 'd');
    stage.director->replaceScene(c);
    // c is replaced from within its own entry, so it exits without ever getting "cf".
    EXPECT_EQ(log, "bxcecxdedf");
    // Lets b and c die now, so that their last notes don't land in the log after it is cleared.
    stage.frame(0);

    log.clear();
    stage.director->replaceScene(Stageable::create(log, 'e'), 1);
    // The first frame counts no time, so three of them make 2 * 0.4 = 0.8 of 1 second. The fourth
    // reaches 1.2 and brings "ef".
    stage.frames(3, 0.4);
    EXPECT_EQ(log, "dxeed~");
    stage.frame(0.4);
    EXPECT_EQ(log, "dxeed~ef");
    // log is declared after stage and so destroyed before it. The scene e has to be gone by then,
    // because its destructor writes there.
    stage.director->replaceScene(nullptr);
    stage.frame(0);
}

TEST(Director, ASceneMayComeOutOfTheOneThatItReplaces)
{
    RunningScene stage;
    const Ref<Scene> inner = Scene::create();
    stage->addChild(inner);
    stage.director->replaceScene(inner);
    stage.frame(0);
    EXPECT_TRUE(inner->isRunning()) << "the old scene is gone by now";
}

TEST(Director, TheConstantLayerOutlivesScenesAndIsDrawnLast)
{
    RunningScene stage;
    std::string log;
    stage.director->setConstantLayer(Stageable::create(log, 'k'));
    stage.director->setNotificationNode(Node::create());
    stage.director->replaceScene(Scene::create());
    stage.frame(0);
    EXPECT_EQ(log, "kekf");
    EXPECT_GT(stage.director->getNotificationNode()->getDrawingOrder(), stage->getDrawingOrder());
    EXPECT_GT(stage.director->getConstantLayer()->getDrawingOrder(),
              stage.director->getNotificationNode()->getDrawingOrder());
    stage.director->setConstantLayer(nullptr);
    stage.director->setNotificationNode(nullptr);
    EXPECT_EQ(log, "kekfkxk~");
}

TEST(Director, RunsWhatOtherThreadsPostInTheNextFrame)
{
    RunningScene stage;
    int calls = 0;
    // The join makes sure that the outer call is queued before the frame. It posts the inner one
    // while posted calls are being run, and that one has to wait for the next frame: 1, then 11.
    std::thread([&] { stage.director->post([&] { stage.director->post([&] { calls += 10; }), ++calls; }); }).join();
    EXPECT_EQ(calls, 0);
    stage.frame(0);
    EXPECT_EQ(calls, 1);
    stage.frame(0);
    EXPECT_EQ(calls, 11);
}

TEST(Director, PausesAndCatchesUp)
{
    RunningScene stage;
    Node* const node = Node::create();
    stage->addChild(node);
    node->runAction(MoveTo::create(10, {10, 0}));
    // The node moves 1 point a second and the first frame only starts the action, so three frames
    // lead to 2.
    stage.frames(3, 1);
    EXPECT_FLOAT_EQ(node->getPositionX(), 2);

    stage.director->pause();
    stage.frames(3, 1);
    EXPECT_FLOAT_EQ(node->getPositionX(), 2);
    stage.director->resume();

    // Without frames no time goes by, and the game makes up for it itself.
    stage.director->stopAnimation();
    stage.frames(3, 1);
    stage.director->startAnimation();
    stage.frame(1);
    EXPECT_FLOAT_EQ(node->getPositionX(), 2);
    stage.director->updateScene(2);
    EXPECT_FLOAT_EQ(node->getPositionX(), 4);
}

TEST(View, FitsTheDesignOntoTheSurface)
{
    // Showing all takes the smaller ratio, 640 / 640 = 1 rather than 1200 / 960 = 1.25, and leaves
    // (1200 - 960) / 2 = 120 free on each side. Filling takes the larger: 640 / 1.25 = 512 of the
    // 640 rows are visible, and (640 - 512) / 2 = 64 are cut off at the top.
    const struct
    {
        int policy;
        Size surface;
        float scale;
        Size visible;
        Point corner; ///< what the surface's top left pixel shows
    } cases[] = {
        {View::showAll, {1200, 640}, 1, {960, 640}, {-120, 0}},
        {View::fillScreen, {1200, 640}, 1.25f, {960, 512}, {0, 64}},
        {View::showAll, {480, 400}, 0.5f, {960, 640}, {0, -80}},
    };
    Director* const director = Director::instance();
    for (const auto& expected : cases)
    {
        View view;
        director->setView(&view);
        view.setFrameSize(expected.surface);
        EXPECT_EQ(director->getWindowSize(), expected.surface);
        view.setDesignResolution(960, 640, expected.policy);
        EXPECT_EQ(view.getScaleX(), expected.scale);
        EXPECT_EQ(director->getWindowSize(), Size(960, 640));
        EXPECT_EQ(director->getVisibleSize(), expected.visible);
        EXPECT_EQ(view.toPoints({0, 0}), expected.corner);
    }
    // The views were locals of the loop, so the director mustn't keep a pointer to the last one.
    director->setView(nullptr);
}
