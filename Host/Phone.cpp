/*
 * Passes each event of the simulated phone on as one call by name to the Java side, and keeps no
 * state itself. Touches, text, frames and the pauses go through surface(), which fixes the class;
 * the back key, the memory warning and the list of calls name other classes.
 */
#include "Host/Phone.h"

#include "Engine/Platform/Java.h"

using namespace engine;

namespace phone
{
namespace
{
/// The Java class that stands between the game and its surface.
template <class... A> void surface(const char* method, const A&... arguments)
{
    java::run("com/zentik/meadowrun/engine/Surface", method, arguments...);
}
}

void open(int width, int height)
{
    surface("open", width, height);
}

void drawFrame()
{
    surface("next");
}

void touch(TouchPhase phase, int finger, float x, float y)
{
    // The phase goes over as its number, 0 for Began up to 3 for Cancelled, so the order in
    // TouchPhase must stay as Java numbers it.
    surface("touch", static_cast<int>(phase), finger, x, y);
}

void touchTwice(TouchPhase phase, float x, float y, float distance)
{
    surface("touchTwice", static_cast<int>(phase), x, y, distance);
}

void pressBack()
{
    java::run("com/zentik/meadowrun/Meadowrun", "closeWindow");
}

void type(const std::string& text)
{
    surface("insertText", text);
}

void deleteBackward()
{
    surface("deleteBackward");
}

void pause()
{
    surface("paused");
}

void resume()
{
    surface("resumed");
}

void reportLowMemory()
{
    java::run("com/zentik/meadowrun/Meadowrun", "nativeMemoryLow");
}

void terminate()
{
    surface("terminated");
}

std::vector<std::string> takeCalls()
{
    return java::call("com/zentik/meadowrun/host/Calls", "take", std::vector<std::string>());
}
}
