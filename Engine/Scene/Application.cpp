/*
 * Remembers the application built last and passes the system's calls on to the virtual hooks that
 * a game overrides.
 */
#include "Engine/Scene/Application.h"

#include "Engine/Base/NotificationCenter.h"

namespace engine
{
namespace
{
Application* application = nullptr;
}

Application::Application()
{
    application = this;
}

Application::~Application()
{
    // An application built later has taken the pointer and keeps it.
    if (application == this)
        application = nullptr;
}

Application* Application::instance()
{
    return application;
}

bool Application::run()
{
    return onLaunched();
}

void Application::enterBackground()
{
    NotificationCenter::instance()->post("event_come_to_background");
    onBackground();
}

void Application::enterForeground()
{
    onForeground();
}
}
