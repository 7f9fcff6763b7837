/*
 * Connects the Java side to the engine. JNI_OnLoad stores the virtual machine, and each surface
 * reported by Java ends up in surfaceCreated, which either starts the application or restores its
 * graphics.
 */
#include "Game/Session/Application/NativeEntry.h"

#include "Engine/Base/NotificationCenter.h"
#include "Engine/Platform/Java.h"
#include "Engine/Render/GL.h"
#include "Engine/Scene/Application.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/View.h"
#include "Game/UI/Fx/FX.h"

using namespace engine;

View* getSurfaceView()
{
    static View view;
    return &view;
}

void surfaceCreated(int width, int height)
{
    gl::contextCreated();
    Application* const application = Application::instance();
    Director* const director = Director::instance();
    // The director has no view until the game has started, which tells the first context from a
    // later one.
    if (!director->getView())
    {
        getSurfaceView()->setFrameSize({static_cast<float>(width), static_cast<float>(height)});
        if (application)
            application->run();
        return;
    }

    NotificationCenter::instance()->post("event_come_to_foreground");
    director->resetGLDefaults();
    FX::initFxResource();
    if (application)
        application->enterForeground();
}

extern "C" JNIEXPORT jint JNICALL JNI_OnLoad(JavaVM* machine, void*)
{
    java::setMachine(machine);
    return JNI_VERSION_1_6;
}

// Java finds this function by its name, which spells package, class and method; renaming either
// side alone breaks the call.
extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_engine_Surface_created(JNIEnv*, jclass, jint width,
                                                                                   jint height)
{
    surfaceCreated(width, height);
}
