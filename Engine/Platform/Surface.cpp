/*
 * Joins the engine to its Java surface in both directions. Calls from the engine go through tell,
 * which runs a static-style call by name and reports whether it worked. Calls from Java arrive in
 * the exported functions below, which turn Java's strings and arrays into C++ values and pass them
 * on to Director, Application, TextInput or Label.
 */
#include "Engine/Platform/Surface.h"

#include "Engine/Files/Files.h"
#include "Engine/Input/TextInput.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Platform/Java.h"
#include "Engine/Scene/Application.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scroll/EditBox.h"
#include "Engine/Text/Label.h"

#include <algorithm>
#include <utility>
#include <vector>

namespace engine
{
namespace
{
constexpr const char* type = "com/zentik/meadowrun/engine/Surface";

/// Most callers have a way of their own without a Java side, so it is not worth a log line.
template <class... A> bool tell(const char* method, const A&... arguments)
{
    // The machine is checked first, so without one java::run isn't tried and the answer is just
    // false.
    return java::getMachine() && java::run(type, method, arguments...);
}
}

void setKeyboardLenLimitJNI(int limit)
{
    tell("setInputLenLimit", limit);
}

void setEnableKeyboardStateCheck(bool enabled)
{
    tell("setEnableKeyboardStateCheck", enabled);
}

bool Surface::openKeyboard()
{
    return tell("openKeyboard");
}

bool Surface::closeKeyboard()
{
    return tell("closeKeyboard");
}

void Surface::editBoxCall(const std::string& name, const std::string& value)
{
    tell("editBoxCallFunc", name, value);
}

}

using namespace engine;

// What Java tells, on the thread that draws.

#define SURFACE_NATIVE(RESULT, NAME) extern "C" JNIEXPORT RESULT JNICALL Java_com_zentik_meadowrun_engine_Surface_##NAME

// Java finds these functions by their exported names, so a change of the Java package or class
// must be made in the macro and in the path above alike.
SURFACE_NATIVE(void, folders)(JNIEnv* environment, jclass, jstring packaged, jstring own)
{
    Files::setRoots(java::text(environment, packaged), java::text(environment, own));
}

SURFACE_NATIVE(void, frame)(JNIEnv*, jclass)
{
    Director::instance()->drawFrame();
}

SURFACE_NATIVE(void, paused)(JNIEnv*, jclass)
{
    // Without an Application the event is dropped, not kept for later.
    if (Application* application = Application::instance())
        application->enterBackground();
}

SURFACE_NATIVE(void, resumed)(JNIEnv*, jclass)
{
    if (Application* application = Application::instance())
        application->enterForeground();
}

SURFACE_NATIVE(void, terminated)(JNIEnv*, jclass)
{
    if (Application* application = Application::instance())
        application->onTerminate();
}

SURFACE_NATIVE(void, touches)(JNIEnv* environment, jclass, jint phase, jintArray ids, jfloatArray xs, jfloatArray ys)
{
    // The phase is a bare number from Java and is checked before it is cast to TouchPhase.
    if (!ids || !xs || !ys || phase < 0 || phase > static_cast<int>(TouchPhase::Cancelled))
        return;
    // The shortest array decides. Reading a region past the end of a Java array would leave an
    // exception pending.
    const jsize count =
        std::min({environment->GetArrayLength(ids), environment->GetArrayLength(xs), environment->GetArrayLength(ys)});
    std::vector<int> fingers(static_cast<size_t>(count));
    std::vector<float> x(fingers.size()), y(fingers.size());
    environment->GetIntArrayRegion(ids, 0, count, fingers.data());
    environment->GetFloatArrayRegion(xs, 0, count, x.data());
    environment->GetFloatArrayRegion(ys, 0, count, y.data());
    Director::instance()->getTouchDispatcher()->receive(static_cast<TouchPhase>(phase), std::move(fingers),
                                                        std::move(x), std::move(y));
}

SURFACE_NATIVE(void, insertText)(JNIEnv* environment, jclass, jstring text)
{
    TextInput::insertText(java::text(environment, text));
}

SURFACE_NATIVE(void, deleteBackward)(JNIEnv*, jclass)
{
    TextInput::deleteBackward();
}

SURFACE_NATIVE(void, keyboard)(JNIEnv*, jclass, jboolean shown, jfloat height, jfloat seconds)
{
    TextInput::keyboard(shown, height, seconds);
}

SURFACE_NATIVE(jstring, measure)
(JNIEnv* environment, jclass, jstring text, jstring font, jfloat size, jint width)
{
    const Size measured =
        Label::measure(java::text(environment, text), java::text(environment, font), size, static_cast<float>(width));
    // Cuts off the fraction: 12.9 by 20.2 goes back to Java as "12+20".
    const auto whole = [](float length) { return std::to_string(static_cast<int>(length)); };
    return java::newText(environment, whole(measured.width) + "+" + whole(measured.height));
}

SURFACE_NATIVE(void, editBoxButton)(JNIEnv* environment, jclass, jstring name)
{
    // The cast gives null both when nothing is attached and when it is no EditBox; the press is
    // then ignored.
    if (auto* box = dynamic_cast<EditBox*>(TextInput::getAttached()))
        box->buttonPressed(java::text(environment, name));
}
