/*
 * Shows native alerts through Java and brings the player's answer back to a delegate. Pointers
 * travel to Java as 64-bit numbers, and the delegate's number is also the key to a weak reference
 * kept here. The answer is looked up by that key, so a number from Java is never turned into a
 * delegate pointer directly.
 */
#include "Framework/Device/CMessageBox.h"

#include "Library/Platform/JNIEnvPtr.h"
#include "Library/Util/Lasting.h"

#include <unordered_map>

namespace Zentik
{
namespace
{
using Delegates = std::unordered_map<int64_t, engine::Weak<IMessageBoxDelegate>>;

/// Whom Java was told to answer. An alert may outlast its delegate.
constinit Lasting<Delegates> delegates;

template <class T> int64_t handle(T* pointer)
{
    return static_cast<int64_t>(reinterpret_cast<intptr_t>(pointer));
}

const char* orEmpty(const char* text)
{
    return text ? text : "";
}
}

void CMessageBox::show(const char* title, const char* message, const char* button1, const char* button2,
                       const char* button3, int tag, void* userData, IMessageBoxDelegate* delegate)
{
    // Entered before Java learns the number. A null delegate travels as 0, which gets no entry, so
    // its answer ends quietly.
    if (delegate)
        (*delegates)[handle(delegate)] = delegate;
    engine::java::run(nativeUtils, "showMessageBox", orEmpty(title), orEmpty(message), orEmpty(button1),
                      orEmpty(button2), orEmpty(button3), tag, handle(userData), handle(delegate));
}
}

/// The player has closed an alert. Java calls this on the drawing thread.
extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_Native_NQMUtils_onMessageButtonClick(JNIEnv*, jclass,
                                                                                                 jlong delegate,
                                                                                                 jint tag, jint button,
                                                                                                 jlong userData)
{
    const auto found = Zentik::delegates->find(delegate);
    if (found == Zentik::delegates->end())
        return;
    // This reference keeps the delegate alive during the call, even if its handler drops the last
    // other one.
    const engine::Ref<Zentik::IMessageBoxDelegate> receiver = found->second.get();
    if (receiver)
        receiver->onMessageBoxClosed(static_cast<char>(button), tag, reinterpret_cast<void*>(userData));
}
