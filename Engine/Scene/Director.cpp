/*
 * Drives the frames and switches scenes. drawFrame() hands out the waiting touches, measures the
 * time since the last frame, runs posted functions, moves the fade, the actions and the timers on,
 * draws, and then drains the autorelease pool. Entering and leaving run node code that may change
 * the scene or an overlay again, so replaceScene() and replaceOverlay() look afterwards whether
 * their node still has its place. Of the shared State, only the list of posted functions is behind
 * a lock.
 */
#include "Engine/Scene/Director.h"

#include "Engine/Action/ActionManager.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Platform/SteadyClock.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/Renderer.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Scheduler.h"
#include "Engine/Scene/View.h"

#include <algorithm>
#include <mutex>
#include <vector>

namespace engine
{
unsigned g_uNumberOfDraws = 0;

namespace
{
constexpr double microseconds = 1e-6;

void enter(Node* node)
{
    if (node && !node->isOnStage())
        node->onEnter();
}

void leave(Node* node)
{
    if (node && node->isOnStage())
        node->onExit();
}
}

struct Director::State
{
    View* view = nullptr;
    float contentScaleFactor = 1;

    Ref<Scene> scene;
    Ref<Node> constantLayer;
    Ref<Node> notificationNode;
    Ref<ColorLayer> fadeCover;
    float fadeSeconds = 0; ///< 0: no fade
    float fadeLeft = 0;
    bool isFadeSeen = false; ///< its time runs from the first frame that shows it

    double animationInterval = 1.0 / 60;
    int64_t lastFrame = 0; ///< microseconds; 0: the next frame takes no time
    float frameSeconds = 0;
    unsigned frameNumber = 1;
    bool isInFrame = false;
    bool isAnimating = true;
    bool isPaused = false;
    bool updatesInBackground = false;
    bool isPurged = false;

    std::mutex postedMutex;
    std::vector<std::function<void()>> posted;
    std::vector<std::function<void()>> running; ///< those of this frame

    Ref<Scheduler> scheduler = Ref<Scheduler>::adopt(new Scheduler);
    Ref<ActionManager> actions = Ref<ActionManager>::adopt(new ActionManager);
    TouchDispatcher touches;

    float takeTime();
    void runPosted();
    void tick(float dt);
    void fade(float dt);
    void draw();
};

// The clock counts microseconds: 16,667 since the last frame give about 0.0167 seconds. The first
// frame after a start gives 0, and so does a clock that has gone back.
float Director::State::takeTime()
{
    const int64_t now = SteadyClock::now();
    const double seconds = lastFrame ? static_cast<double>(now - lastFrame) * microseconds : 0;
    lastFrame = now;
    return static_cast<float>(std::max(seconds, 0.0));
}

void Director::State::runPosted()
{
    {
        // The lock covers the swap alone. A function may therefore post another one without
        // blocking on itself; that one lands in the other list and runs a frame later.
        const std::lock_guard lock(postedMutex);
        running.swap(posted);
    }
    for (const auto& function : running)
        function();
    running.clear();
}

void Director::State::tick(float dt)
{
    // The fade stands before the test, so it goes on while the game is paused.
    fade(dt);
    if (isPaused)
        return;
    actions->update(dt);
    scheduler->update(dt);
}

void Director::State::fade(float dt)
{
    // Until draw() has shown the cover once, no time is taken off, so a long load of the new scene
    // can't eat up the fade.
    if (fadeSeconds <= 0 || !isFadeSeen)
        return;
    fadeLeft -= dt;
    if (fadeLeft > 0)
        return;
    // Both are cleared before the scene is told, since its code may start another scene with a
    // fade of its own.
    fadeSeconds = 0;
    fadeCover = nullptr;
    if (const Ref<Scene> shown = scene; shown && shown->isOnStage())
        shown->onEnterTransitionDidFinish();
}

void Director::State::draw()
{
    // When the flag isn't up yet, a purge during the visit stays marked until the end of the next
    // drawn frame.
    const bool wasPurged = isPurged;
    g_uNumberOfDraws = 0;
    Renderer::beginFrame();
    Node::beginPass(frameNumber);
    // The list holds its own references, so a node that is replaced while it is being drawn lives
    // until the loop ends.
    for (const Ref<Node>& node : {Ref<Node>(scene), notificationNode, constantLayer})
        if (node && !node->isOutOfBounds())
            node->visit();
    Node::endPass();
    if (fadeCover)
    {
        // With 0.25 of 0.5 seconds left, the opacity is 255 * 0.5, cut to 127; the black cover
        // thins out until fade() drops it.
        fadeCover->setOpacity(static_cast<uint8_t>(255 * std::clamp(fadeLeft / fadeSeconds, 0.f, 1.f)));
        fadeCover->visit();
        isFadeSeen = true;
    }
    Renderer::endFrame();
    if (wasPurged)
        isPurged = false;
}

Director::Director() : m(new State) {}

Director* Director::instance()
{
    static Director* const director = new Director;
    return director;
}

// The surface

View* Director::getView() const
{
    return m->view;
}

void Director::setView(View* view)
{
    m->view = view;
}

float Director::getContentScaleFactor() const
{
    return m->contentScaleFactor;
}

void Director::setContentScaleFactor(float texturePixelsPerPoint)
{
    m->contentScaleFactor = texturePixelsPerPoint;
}

Size Director::getWindowSize() const
{
    return m->view ? m->view->getDesignResolution() : Size();
}

// The scale turns surface pixels into points. A 960 x 640 design on a 1920 x 1080 surface at scale
// 2 has room for 960 x 540 points, so 100 points of the height don't show.
Size Director::getVisibleSize() const
{
    if (!m->view)
        return {};
    const Size window = getWindowSize();
    const Size frame = m->view->getFrameSize();
    return {std::min(window.width, frame.width / m->view->getScaleX()),
            std::min(window.height, frame.height / m->view->getScaleY())};
}

Size Director::getWindowSizeInPixels() const
{
    return getWindowSize() * m->contentScaleFactor;
}

Size Director::getScreenSizeInPixels() const
{
    return m->view ? m->view->getFrameSize() : Size();
}

Point Director::toGL(const Point& point) const
{
    // At a window height of 640, y 100 becomes 540 and 540 becomes 100: the flip undoes itself, so
    // toScreen() can share it.
    return {point.x, getWindowSize().height - point.y};
}

Point Director::toScreen(const Point& point) const
{
    return toGL(point);
}

// Scenes

void Director::run(Scene* first)
{
    startAnimation();
    replaceScene(first);
}

void Director::replaceScene(Scene* scene, float fadeInSeconds)
{
    if (scene == m->scene.get())
        return;
    const Ref<Scene> old = m->scene;
    m->scene = scene;
    m->fadeSeconds = 0;
    m->fadeCover = nullptr;
    if (old)
    {
        // The extra reference goes to the autorelease pool, which drawFrame() drains after
        // drawing, so code of the old scene that is still on the call stack can finish.
        old->retain();
        old->autorelease();
        leave(old);
    }
    // The old scene's farewell may have gone elsewhere.
    if (!scene || m->scene.get() != scene)
        return;
    if (fadeInSeconds > 0)
    {
        m->fadeSeconds = fadeInSeconds;
        m->fadeLeft = fadeInSeconds;
        m->isFadeSeen = false;
        m->fadeCover = ColorLayer::create(Color4B(0, 0, 0, 255));
    }
    const Ref<Scene> keep = scene;
    // It may have stood inside the old one, which is about to die.
    scene->removeFromParent(false);
    enter(scene);
    // Entering has brought another scene up: this one must not stay on stage beside it.
    if (m->scene.get() != scene)
        return leave(scene);
    // With a fade, fade() makes this call when the cover is gone.
    if (m->fadeSeconds <= 0)
        scene->onEnterTransitionDidFinish();
}

Scene* Director::getRunningScene() const
{
    return m->scene;
}

namespace
{
// The place is filled before the old node leaves, so its code already sees the new one. When that
// code puts yet another node there, the nested call has done the rest, and this one stops.
void replaceOverlay(Ref<Node>& place, Node* node)
{
    if (place.get() == node)
        return;
    const Ref<Node> old = place;
    place = node;
    leave(old);
    if (!node || place.get() != node)
        return;
    const Ref<Node> keep = node;
    enter(node);
    if (node->isOnStage())
        node->onEnterTransitionDidFinish();
}
}

Node* Director::getConstantLayer() const
{
    return m->constantLayer;
}

void Director::setConstantLayer(Node* layer)
{
    replaceOverlay(m->constantLayer, layer);
}

Node* Director::getNotificationNode() const
{
    return m->notificationNode;
}

void Director::setNotificationNode(Node* node)
{
    replaceOverlay(m->notificationNode, node);
}

// Frames

void Director::drawFrame()
{
    if (m->isInFrame || (!m->isAnimating && !m->updatesInBackground))
        return;
    m->touches.handleWaiting();
    m->isInFrame = true;
    const float dt = m->takeTime();
    // A running average in which the newest frame weighs a tenth: from 0.020, a frame of 0.030
    // seconds leads to 0.021, and getFrameRate() says about 48.
    m->frameSeconds += (dt - m->frameSeconds) * 0.1f;
    m->runPosted();
    m->tick(dt);
    m->draw();
    AutoreleasePool::drain();
    Image::freeReused();
    ++m->frameNumber;
    m->isInFrame = false;
}

// May be called from inside a frame, so the flag goes back to what it was. The clock, posted
// functions and drawing take no part, but a fade that has been seen moves on too.
void Director::updateScene(float dt)
{
    const bool wasInFrame = m->isInFrame;
    m->isInFrame = true;
    m->tick(dt);
    m->isInFrame = wasInFrame;
    ++m->frameNumber;
}

unsigned Director::getFrameNumber() const
{
    return m->frameNumber;
}

bool Director::isInFrame() const
{
    return m->isInFrame;
}

double Director::getAnimationInterval() const
{
    return m->animationInterval;
}

void Director::setAnimationInterval(double seconds)
{
    m->animationInterval = seconds;
}

void Director::startAnimation()
{
    // The time without frames doesn't count.
    if (!m->isAnimating)
        m->lastFrame = 0;
    m->isAnimating = true;
}

void Director::stopAnimation()
{
    m->isAnimating = false;
    m->touches.cancelWaiting();
}

bool Director::isAnimating() const
{
    return m->isAnimating;
}

void Director::pause()
{
    m->isPaused = true;
}

void Director::resume()
{
    m->isPaused = false;
}

bool Director::isPaused() const
{
    return m->isPaused;
}

bool Director::isUpdateInBackground() const
{
    return m->updatesInBackground;
}

void Director::setUpdateInBackground(bool on)
{
    m->updatesInBackground = on;
}

float Director::getFrameRate() const
{
    return m->frameSeconds > 0 ? 1 / m->frameSeconds : 0;
}

void Director::post(std::function<void()> function)
{
    const std::lock_guard lock(m->postedMutex);
    m->posted.push_back(std::move(function));
}

// Drawing

void Director::purgeCachedData()
{
    SpriteFrameCache::instance()->removeUnused();
    TextureCache::instance()->removeUnused();
    m->isPurged = true;
}

bool Director::isCachePurged() const
{
    return m->isPurged;
}

void Director::resetGLDefaults()
{
    gl::invalidateState();
    gl::enableServerState(gl::blendingFlag);
    setDepthTest(false);
}

void Director::setDepthTest(bool on)
{
    gl::depthTest(on);
}

// Services

Scheduler* Director::getScheduler() const
{
    return m->scheduler;
}

ActionManager* Director::getActionManager() const
{
    return m->actions;
}

TouchDispatcher* Director::getTouchDispatcher() const
{
    return &m->touches;
}
}
