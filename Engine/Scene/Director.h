#pragma once

#include "Engine/Base/Geometry.h"

#include <functional>

namespace engine
{
class ActionManager;
class Node;
class Scene;
class Scheduler;
class TouchDispatcher;
class View;

/// Draw calls of the frame. Game code that draws by itself adds its own.
extern unsigned g_uNumberOfDraws;

/// Runs the frames, and holds the running scene and the services that all nodes share.
///
/// A frame starts with the input before it: what a touch starts or schedules acts in the next frame first.
class Director
{
public:
    static Director* instance();

    // The surface

    View* getView() const;
    void setView(View* view); ///< not owned
    float getContentScaleFactor() const;
    void setContentScaleFactor(float texturePixelsPerPoint);

    Size getWindowSize() const;           ///< points
    Size getVisibleSize() const;          ///< points of it that the surface shows
    Size getWindowSizeInPixels() const;   ///< texture pixels
    Size getScreenSizeInPixels() const;   ///< surface pixels
    Point toGL(const Point& point) const; ///< from an origin top left to one bottom left
    Point toScreen(const Point& point) const;

    // Scenes

    void run(Scene* first);
    /// At once: the old scene leaves, and lives until the end of the frame; nothing in it is cleaned up, since it may
    /// be shown again. A fade is only a cover over the new one.
    void replaceScene(Scene* scene, float fadeInSeconds = 0);
    Scene* getRunningScene() const; ///< or null

    /// Stays on stage over all scenes, and is drawn above them.
    Node* getConstantLayer() const;
    void setConstantLayer(Node* layer);
    /// Drawn between the scene and the constant layer.
    Node* getNotificationNode() const;
    void setNotificationNode(Node* node);

    // Frames

    /// One frame; the surface and tests call it. Its time comes from the SteadyClock.
    void drawFrame();
    /// Actions and timers alone.
    void updateScene(float dt);
    /// Grows with each frame and each updateScene().
    unsigned getFrameNumber() const;
    /// False while input is dealt with.
    bool isInFrame() const;

    double getAnimationInterval() const;
    void setAnimationInterval(double seconds);
    void startAnimation();
    void stopAnimation(); ///< no frames, unless updating in the background is on
    bool isAnimating() const;
    void pause(); ///< no timers and actions; drawing goes on
    void resume();
    bool isPaused() const;
    bool isUpdateInBackground() const;
    void setUpdateInBackground(bool on);
    float getFrameRate() const;

    /// From any thread. Runs on the main thread, in the next frame.
    void post(std::function<void()> function);

    // Drawing

    void purgeCachedData();
    /// True from the purge to the end of the next drawn frame.
    bool isCachePurged() const;
    void resetGLDefaults();
    void setDepthTest(bool on);

    // Services

    Scheduler* getScheduler() const;
    ActionManager* getActionManager() const;
    TouchDispatcher* getTouchDispatcher() const;

private:
    Director();
    ~Director() = delete; ///< static objects may use it until the very end

    struct State;
    State* m;
};
}
