#pragma once

#include "Engine/Base/Geometry.h"

#include <string>

namespace engine
{

/// Where an on-screen keyboard lies before and after it moves, in points of the world. Without one both are flat.
struct KeyboardInfo
{
    Rect begin;
    Rect end;
    float duration = 0; ///< seconds
};

/// Takes typed text while it is attached to the keyboard. Every living one hears the keyboard come and go.
class TextInputDelegate
{
public:
    TextInputDelegate();
    TextInputDelegate(const TextInputDelegate&);
    TextInputDelegate& operator=(const TextInputDelegate&) { return *this; }
    virtual ~TextInputDelegate();

    /// Attaches to the keyboard and detaches its present delegate. False when either of them refuses.
    bool openKeyboard();

    /// False when it was not attached, or refuses: then nothing happens.
    bool closeKeyboard();
    bool isKeyboardAttached() const;

    /// Asked before text is inserted, except for Enter.
    virtual bool couldInsertLen(int /*bytes*/) { return true; }
    virtual void insertText(const char* /*text*/, int /*length*/) {}
    virtual void deleteBackward() {}

    virtual void keyboardWillShow(const KeyboardInfo&) {}
    virtual void keyboardDidShow(const KeyboardInfo&) {}
    virtual void keyboardWillHide(const KeyboardInfo&) {}
    virtual void keyboardDidHide(const KeyboardInfo&) {}

protected:
    friend class TextInput;

    /// Return false to refuse.
    virtual bool canAttachKeyboard() { return true; }
    virtual bool canDetachKeyboard() { return true; }
    virtual void keyboardAttached() {}
    virtual void keyboardDetached() {}

private:
    bool detachKeyboard();
};

/// What the surface tells about typing.
class TextInput
{
public:
    /// Enter is "\n".
    static void insertText(const std::string& text);
    static void deleteBackward();

    /// The on-screen keyboard comes or goes. Its height is 0 where there is none.
    static void keyboard(bool shown, float surfacePixels, float seconds);

    /// Null while nobody is attached.
    static TextInputDelegate* getAttached();
};

}
