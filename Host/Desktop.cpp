/*
 * Implements the native methods of the Java class Desktop with SDL and registers them with the
 * virtual machine. Java calls the functions of the unnamed namespace through the table in
 * registerDesktop(), which therefore has to run before the first such call. Texts are converted
 * from Java on the way in and to Java on the way out.
 */
#include "Host/Desktop.h"

#include "Engine/Platform/Java.h"
#include "Engine/Platform/Log.h"

#include <SDL.h>

#include <iterator>

using namespace engine;

namespace
{
jboolean openPage(JNIEnv* environment, jclass, jstring url)
{
    // SDL_OpenURL() returns 0 on success, which Java gets as true.
    return SDL_OpenURL(java::text(environment, url).c_str()) == 0;
}

jint ask(JNIEnv* environment, jclass, jstring title, jstring message, jobjectArray captions)
{
    jvalue array{};
    array.l = captions;
    const std::vector<std::string> texts = java::Crossing<std::vector<std::string>>::fromJava(environment, array);
    // The buttons point into texts, which must outlive the dialog. Each keeps the index of its
    // caption as its id, so skipped empty captions don't shift the answer: "Yes", "", "No" gives
    // the ids 0 and 2, and closing the box without a button returns 2.
    std::vector<SDL_MessageBoxButtonData> buttons;
    for (int i = 0; i < static_cast<int>(texts.size()); ++i)
        if (!texts[static_cast<size_t>(i)].empty())
            buttons.push_back({0, i, texts[static_cast<size_t>(i)].c_str()});

    // The box stores bare pointers, so both texts need a name that lasts until the dialog has
    // ended.
    const std::string titleText = java::text(environment, title);
    const std::string messageText = java::text(environment, message);
    const SDL_MessageBoxData box = {SDL_MESSAGEBOX_INFORMATION,
                                    nullptr,
                                    titleText.c_str(),
                                    messageText.c_str(),
                                    static_cast<int>(buttons.size()),
                                    buttons.data(),
                                    nullptr};
    int pressed = -1;
    const bool isShown = SDL_ShowMessageBox(&box, &pressed) == 0;
    // What was tapped meanwhile wasn't meant for the game.
    SDL_PumpEvents();
    // Pumping comes first: it moves waiting input into SDL's queue, where these calls can drop it.
    SDL_FlushEvent(SDL_MOUSEBUTTONDOWN);
    SDL_FlushEvent(SDL_FINGERDOWN);
    // Who closes the box has answered it too: the game may wait for that.
    if (isShown)
        return pressed < 0 && !buttons.empty() ? buttons.back().buttonid : pressed;
    logLine(LogLevel::Error, "desktop", "no dialog for \"%s\": %s", messageText.c_str(), SDL_GetError());
    return -1;
}

void quit(JNIEnv*, jclass)
{
    // Posts an event and returns at once; the program ends when its event loop handles SDL_QUIT.
    SDL_Event event{};
    event.type = SDL_QUIT;
    SDL_PushEvent(&event);
}

jstring clipboardText(JNIEnv* environment, jclass)
{
    // SDL hands over ownership of this text, so it is freed after Java has its own string.
    char* text = SDL_GetClipboardText();
    const jstring result = java::newText(environment, text ? text : "");
    SDL_free(text);
    return result;
}

void setClipboardText(JNIEnv* environment, jclass, jstring text)
{
    SDL_SetClipboardText(java::text(environment, text).c_str());
}

JNINativeMethod method(const char* name, const char* signature, void* function)
{
    return {const_cast<char*>(name), const_cast<char*>(signature), function};
}
}

bool registerDesktop(JNIEnv* environment)
{
    // Each signature must match both the Java declaration and the C++ parameters; the cast to
    // void* hides a mismatch from the compiler.
    const JNINativeMethod methods[] = {
        method("openPage", "(Ljava/lang/String;)Z", reinterpret_cast<void*>(openPage)),
        method("ask", "(Ljava/lang/String;Ljava/lang/String;[Ljava/lang/String;)I", reinterpret_cast<void*>(ask)),
        method("quit", "()V", reinterpret_cast<void*>(quit)),
        method("clipboardText", "()Ljava/lang/String;", reinterpret_cast<void*>(clipboardText)),
        method("setClipboardText", "(Ljava/lang/String;)V", reinterpret_cast<void*>(setClipboardText)),
    };
    // FindClass() returns null when the class isn't found, and the && then skips the registration.
    const jclass type = environment->FindClass("com/zentik/meadowrun/host/Desktop");
    return type && environment->RegisterNatives(type, methods, static_cast<jint>(std::size(methods))) == JNI_OK;
}
