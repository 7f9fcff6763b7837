/*
 * Builds the scene that is up while the game loads, and drives the loader from inside it. The
 * static scene() stacks a sky, a meadow and, if there is one, a panel, then adds a LoadDriver
 * node. Once the scene is entered, that node starts a normal load if one is needed and passes the
 * time of each frame to the loader. The scene() function makes no NewLoadingSceneV2 object. The
 * class's other methods, bar the defaulted destructor, run the NOT_BUILT_YET marker and return
 * neutral values.
 */
#include "Game/Loading/NewLoadingSceneV2.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scene/Scene.h"
#include "Game/Application/CustomAppController.h"
#include "Game/Application/GameApplication.h"
#include "Game/GameState/Loader/QMGameLoader.h"
#include "Game/UI/Panel/SamplePanel.h"

namespace
{
/// Drives the load as far as its steps are built: it rests at the first one that isn't.
class LoadDriver : public engine::Node
{
public:
    explicit LoadDriver(bool reload) : m_isReload(reload) {}

    // Entering only schedules begin(), with no delay, so the load starts from a scheduler callback
    // and not in the middle of the scene change.
    void onEnter() override
    {
        Node::onEnter();
        // Whoever reloads starts the load after the scene.
        scheduleOnce({this, &LoadDriver::begin}, 0);
    }

private:
    // Runs once per entry. Updates are switched on in all cases, so the driver also serves a load
    // that somebody else has started or is about to start.
    void begin(float)
    {
        // Two cases start nothing: a reload, whose caller does it, and a load already under way,
        // which must not be started twice.
        if (!m_isReload && !getApp()->isOnLoading())
            getApp()->startNormalLoad();
        // Comes after the start, so the first update finds the load already asked for.
        scheduleUpdate();
    }
    void update(float dt) override
    {
        // The loader is asked for anew each frame and not kept as a member, so the driver follows
        // one that appears late, is replaced or goes away. With no loader the frame does nothing.
        // The Ref holds it for the length of the call.
        if (const engine::Ref<QMGameLoader> loader = getApp()->getGameLoader())
            loader->onUpdateLoader(dt);
    }

    // True when the caller of scene() starts the load itself.
    bool m_isReload;
};
}

/// Until the farm can be loaded, there is a panel over a meadow.
engine::Scene* NewLoadingSceneV2::scene(bool reload, bool, bool)
{
    NOT_BUILT_YET;
    engine::Scene* const scene = engine::Scene::create();
    // The tag is how a running scene can be recognised as the loading scene, by number and without
    // a cast.
    scene->setTag(sceneTag);
    // Children are added from back to front: the sky, then the meadow over it, then the panel over
    // both.
    scene->addChild(engine::GradientLayer::create({120, 190, 235, 255}, {225, 242, 250, 255}));
    engine::ColorLayer* const meadow = engine::GradientLayer::create({150, 200, 80, 255}, {78, 140, 50, 255});
    const engine::Size size = meadow->getContentSize();
    // The meadow keeps its full width and 40 percent of its height, so a layer 1000 high becomes
    // 400 high and the sky shows in the rest. The size has to be read before it is changed.
    meadow->setContentSize({size.width, size.height * 0.4f});
    scene->addChild(meadow);
    // A panel that can't be made is left out, and the load goes on without it.
    if (SamplePanel* const panel = SamplePanel::create())
        scene->addChild(panel);
    // The autorelease pool takes over the reference from new, and the scene keeps its own through
    // addChild(). The driver thus lives as long as the scene holds it and needs no delete.
    scene->addChild(engine::autoreleased(new LoadDriver(reload)));
    CustomAppController::sharedInstance()->registerNoTouchLongTimeLightLoad();
    return scene;
}

// Not used by scene(), which builds its layers directly. Null is what a caller gets.
NewLoadingSceneV2* NewLoadingSceneV2::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

NewLoadingSceneV2::NewLoadingSceneV2()
{
    NOT_BUILT_YET;
}

NewLoadingSceneV2::~NewLoadingSceneV2() = default;

bool NewLoadingSceneV2::init()
{
    NOT_BUILT_YET;
    return false;
}

void NewLoadingSceneV2::setLoadingText(const char*)
{
    NOT_BUILT_YET;
}

void NewLoadingSceneV2::setProgressText(const char*)
{
    NOT_BUILT_YET;
}

// The fraction is neither clamped nor stored, so no range is enforced here.
void NewLoadingSceneV2::setProgress(float)
{
    NOT_BUILT_YET;
}

void NewLoadingSceneV2::repositionLabel(bool)
{
    NOT_BUILT_YET;
}

void NewLoadingSceneV2::showLoadingBar(bool)
{
    NOT_BUILT_YET;
}

void NewLoadingSceneV2::addFarmIdLabel()
{
    NOT_BUILT_YET;
}

void NewLoadingSceneV2::addVersionLabel()
{
    NOT_BUILT_YET;
}

std::string NewLoadingSceneV2::getRandomTip()
{
    NOT_BUILT_YET;
    return {};
}

void NewLoadingSceneV2::onEnter()
{
    NOT_BUILT_YET;
}

void NewLoadingSceneV2::onExit()
{
    NOT_BUILT_YET;
}

// Does not advance the load. LoadDriver::update() does that.
void NewLoadingSceneV2::update(float)
{
    NOT_BUILT_YET;
}

void NewLoadingSceneV2::onSplashDismiss()
{
    NOT_BUILT_YET;
}

void NewLoadingSceneV2::onSplashReady(SplashAble*)
{
    NOT_BUILT_YET;
}

void NewLoadingSceneV2::updateLoadingProgress(int, int)
{
    NOT_BUILT_YET;
}

void NewLoadingSceneV2::onStartLoadStep(Zentik::IGameLoadStep*, int, int)
{
    NOT_BUILT_YET;
}

void NewLoadingSceneV2::onReportDownloadSize(unsigned int)
{
    NOT_BUILT_YET;
}

void NewLoadingSceneV2::onResourceDownloadProgress(int, int, int64_t, int64_t)
{
    NOT_BUILT_YET;
}

void NewLoadingSceneV2::onUpdateUnzippingProgress(int, int)
{
    NOT_BUILT_YET;
}

void NewLoadingSceneV2::onLoadingMapProgress(float)
{
    NOT_BUILT_YET;
}

void NewLoadingSceneV2::onChangeLightLoadToNormalLoad()
{
    NOT_BUILT_YET;
}

// Switches no scene. The float is the elapsed time a scheduled callback receives.
void NewLoadingSceneV2::startGame(float)
{
    NOT_BUILT_YET;
}
