/*
 * Brings typed text to the one attached delegate and news of the keyboard to the living ones.
 * Opening or closing changes who is attached and then asks the surface, which reports back through
 * TextInput::keyboard(); where it has no keyboard, a posted call makes that report instead.
 * Delegates may open, close or destroy one another while they are told or asked, so the state is
 * looked at again after such calls. It has no lock, so use it from one thread.
 */
#include "Engine/Input/TextInput.h"

#include "Engine/Base/Object.h"
#include "Engine/Platform/Surface.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/View.h"

#include <algorithm>
#include <vector>

namespace engine
{
namespace
{
struct State
{
    // Constructors add and the destructor removes, so no pointer here outlives its delegate.
    std::vector<TextInputDelegate*> living;
    TextInputDelegate* attached = nullptr;
    bool isOpening = false; ///< asked for and not come yet
    float height = 0;       ///< of the keyboard that shows, surface pixels
};

State& state()
{
    static auto& only = *new State;
    return only;
}

bool isLiving(const TextInputDelegate* delegate)
{
    const auto& living = state().living;
    return std::find(living.begin(), living.end(), delegate) != living.end();
}

void askForKeyboard(bool shown)
{
    state().isOpening = shown;
    if (shown ? Surface::openKeyboard() : Surface::closeKeyboard())
        return;

    // Nothing to type on but the machine's own keys: it comes and goes as asked, unless that changed meanwhile.
    Director::instance()->post(
        [shown]
        {
            // Checked when the posted call runs. If a close is followed at once by an open, the
            // first call finds a delegate attached and does nothing, and the second reports the
            // keyboard as shown.
            if (shown == (state().attached != nullptr))
                TextInput::keyboard(shown, 0, 0);
        });
}

/// Between the lower edge of the surface and so many pixels above it.
Rect strip(float pixels)
{
    const Director* director = Director::instance();
    const View* view = director->getView();
    if (!view)
        return {};
    const Size& frame = view->getFrameSize();
    // View pixels count downwards: with a frame 1000 high and a keyboard of 300, the edges are at
    // 1000 and 700. Zero pixels give a flat strip of full width.
    const Point bottom = director->toGL(view->toPoints({0, frame.height}));
    const Point top = director->toGL(view->toPoints({frame.width, frame.height - pixels}));
    return {bottom.x, bottom.y, top.x - bottom.x, top.y - bottom.y};
}

void tellAll(void (TextInputDelegate::*what)(const KeyboardInfo&), const KeyboardInfo& info)
{
    // A copy, as delegates may come and go during the round. Those destroyed meanwhile are
    // skipped, and new ones hear only the next round.
    const std::vector<TextInputDelegate*> all = state().living;
    for (TextInputDelegate* delegate : all)
    {
        if (!isLiving(delegate))
            continue;
        const Ref<TextInputDelegate> kept(delegate);
        (delegate->*what)(info);
    }
}
}

TextInputDelegate::TextInputDelegate()
{
    state().living.push_back(this);
}

// A copy enters the list by itself, but doesn't take over the keyboard.
TextInputDelegate::TextInputDelegate(const TextInputDelegate&) : TextInputDelegate() {}

TextInputDelegate::~TextInputDelegate()
{
    std::erase(state().living, this);
    if (state().attached != this)
        return;
    // Cleared without asking, as a virtual call from here would no longer reach the derived class.
    state().attached = nullptr;
    askForKeyboard(false);
}

bool TextInputDelegate::isKeyboardAttached() const
{
    return state().attached == this;
}

bool TextInputDelegate::openKeyboard()
{
    if (isKeyboardAttached())
        return true;
    const Ref<TextInputDelegate> kept(this);
    const Ref<TextInputDelegate> last(state().attached);
    // This one is asked first, so its refusal leaves the other attached. The other is checked
    // again because the first question may already have closed it.
    if (!canAttachKeyboard() || (last && last->isKeyboardAttached() && !last->detachKeyboard()))
        return false;

    state().attached = this;
    keyboardAttached();
    // keyboardAttached() may have closed it again or handed over to another.
    if (isKeyboardAttached())
        askForKeyboard(true);
    return isKeyboardAttached();
}

bool TextInputDelegate::closeKeyboard()
{
    const Ref<TextInputDelegate> kept(this);
    if (!isKeyboardAttached() || !detachKeyboard())
        return false;
    // Another may have attached itself in keyboardDetached(), and then the keyboard stays.
    if (!state().attached)
        askForKeyboard(false);
    return true;
}

bool TextInputDelegate::detachKeyboard()
{
    // Already off while it is asked, so that it may close itself once more.
    state().attached = nullptr;
    // After a refusal it is attached again, unless another took the place while it was asked.
    const bool agrees = canDetachKeyboard();
    if (agrees)
        keyboardDetached();
    else if (!state().attached)
        state().attached = this;
    return agrees;
}

TextInputDelegate* TextInput::getAttached()
{
    return state().attached;
}

void TextInput::insertText(const std::string& text)
{
    const Ref<TextInputDelegate> attached(getAttached());
    // Counts bytes, not characters.
    const int length = static_cast<int>(text.size());
    // Enter needs no room.
    if (attached && length > 0 && (text == "\n" || attached->couldInsertLen(length)))
        attached->insertText(text.c_str(), length);
}

void TextInput::deleteBackward()
{
    if (const Ref<TextInputDelegate> attached = getAttached())
        attached->deleteBackward();
}

void TextInput::keyboard(bool shown, float surfacePixels, float seconds)
{
    State& now = state();
    // Must be taken before the height changes, or both strips would be the same.
    const Rect before = strip(now.height);
    now.height = shown ? surfacePixels : 0;
    const KeyboardInfo info = {before, strip(now.height), seconds};
    if (shown)
    {
        now.isOpening = false;
        tellAll(&TextInputDelegate::keyboardWillShow, info);
        tellAll(&TextInputDelegate::keyboardDidShow, info);
        return;
    }

    tellAll(&TextInputDelegate::keyboardWillHide, info);
    // The player put it away, whatever the field says. It stays with one that has asked for it again since.
    if (now.attached && !now.isOpening)
    {
        const Ref<TextInputDelegate> last(now.attached);
        // A refusal has put it back, so it is removed here, without keyboardDetached(). One that
        // attached itself meanwhile stays.
        if (!last->detachKeyboard() && now.attached == last)
            now.attached = nullptr;
    }
    tellAll(&TextInputDelegate::keyboardDidHide, info);
}

}
