#pragma once

#include <string>

namespace engine
{
/// The program as the system sees it: started, put aside, brought back, ended. The game derives its one global
/// application from it, which is built before main().
class Application
{
public:
    Application();
    virtual ~Application();
    Application(const Application&) = delete;
    Application& operator=(const Application&) = delete;

    /// Null until one is built.
    static Application* instance();

    /// Starts the game. False when it refuses to start.
    bool run();

    /// The surface calls these. Going to the background tells the observers of "event_come_to_background" first, while
    /// the GL context is still current.
    void enterBackground();
    void enterForeground();

    virtual bool onLaunched() { return true; }
    virtual void onBackground() {}
    virtual void onForeground() {}
    virtual void onInactive() {}
    virtual void onActive() {}
    virtual void onTerminate() {}
    virtual void onLocalNotification(const std::string& /*text*/) {}
    virtual void onRemoteNotification(const std::string& /*text*/) {}
    virtual void onMemoryWarning() {}
};
}
