/*
 * Lets scripts follow the keyboard and the typing of an edit box. The box passes keyboard events
 * to its delegate while m_isTouched is set: touchAction sets it when a tap ends on the box, and
 * keyboardDidHide clears it. The delegate then checks that the event is from its own box and calls
 * the script function for it. Editing events and text adjustment do not depend on that flag,
 * because the delegate gets them through the engine's delegate interface. Before the first call of
 * getLuaDelegate there is no listener, and keyboard events are dropped.
 */
#include "Game/UI/Text/CLuaEditBox.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Script/AskScript.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"

using engine::EditBox;
using engine::KeyboardInfo;

// What scripts hear

void CLuaEditBoxDelegate::onKeyboardWillShow(EditBox* box, const KeyboardInfo&)
{
    if (isOwn(box))
        m_keyboardWillShow.call();
}

void CLuaEditBoxDelegate::onKeyboardDidShow(EditBox* box, const KeyboardInfo&)
{
    if (isOwn(box))
        m_keyboardDidShow.call();
}

void CLuaEditBoxDelegate::onKeyboardWillHide(EditBox* box, const KeyboardInfo&)
{
    if (isOwn(box))
        m_keyboardWillHide.call();
}

void CLuaEditBoxDelegate::onKeyboardDidHide(EditBox* box, const KeyboardInfo&)
{
    if (isOwn(box))
        m_keyboardDidHide.call();
}

bool CLuaEditBoxDelegate::onKeyboardFrameHeightChanged(EditBox* box, float y, float height, float seconds)
{
    // An event of another box yields true without asking the script.
    return !isOwn(box) || engine::askScript(m_frameHeightChanged, {y, height, seconds}, true);
}

void CLuaEditBoxDelegate::keyboardHeightChanged(int height)
{
    // Here only a height is known, so y and seconds are 0. No box is named either: the delegate
    // passes its own, and if that is null, isOwn stops the event.
    onKeyboardFrameHeightChanged(m_editBox.get(), 0, static_cast<float>(height), 0);
}

void CLuaEditBoxDelegate::editBoxEditingDidBegin(EditBox* box)
{
    if (isOwn(box))
        m_editingDidBegin.call();
}

void CLuaEditBoxDelegate::editBoxEditingDidEnd(EditBox* box)
{
    if (isOwn(box))
        m_editingDidEnd.call();
}

void CLuaEditBoxDelegate::adjustText(EditBox* box, std::string& text)
{
    if (!isOwn(box) || m_adjustText.getId() <= 0)
        return;
    engine::Array* const answers = engine::Array::create();
    engine::luaStack().pushString(text);
    engine::luaStack().executeFunctionByHandler(m_adjustText.getId(), 1, 1, answers);
    // An answer that is not a string leaves the text as it was.
    if (const auto* const adjusted = dynamic_cast<engine::String*>(answers->first()))
        text = adjusted->text();
}

// The box

CLuaEditBox* CLuaEditBox::create(const engine::Size& size, engine::NineSliceSprite* normal,
                                 engine::NineSliceSprite* pressed, engine::NineSliceSprite* disabled)
{
    const auto box = new CLuaEditBox;
    if (!engine::autoreleased(box, box->initWithSzAndBk(size, normal)))
        return nullptr;
    if (pressed)
        box->setBackground(pressed, engine::ControlState::Highlighted);
    if (disabled)
        box->setBackground(disabled, engine::ControlState::Disabled);
    return box;
}

CLuaEditBox::CLuaEditBox() = default;

CLuaEditBox::~CLuaEditBox() = default;

bool CLuaEditBox::initWithSzAndBk(const engine::Size& size, engine::NineSliceSprite* background)
{
    if (!EditBox::initWithSzAndBk(size, background))
        return false;
    // onTapped is unhooked here and called by touchAction instead. That way m_isTouched is already
    // set when the keyboard opens, and its first events find a listener.
    removeTarget({static_cast<EditBox*>(this), &EditBox::onTapped}, engine::TouchUpInside);
    addTarget({this, &CLuaEditBox::touchAction}, engine::TouchUpInside | engine::TouchUpOutside | engine::DragEnter |
                                                     engine::DragExit | engine::ValueChanged | engine::TouchCancel);
    return true;
}

void CLuaEditBox::touchAction(engine::Object* sender, unsigned event)
{
    // Lifting the finger outside clears the flag and lifting it inside goes on below. The other
    // events registered in initWithSzAndBk change nothing.
    if (event == engine::TouchUpOutside)
        m_isTouched = false;
    if (event != engine::TouchUpInside)
        return;
    // The keyboard stays when it goes from one box to the next.
    if (auto* const last = dynamic_cast<CLuaEditBox*>(engine::TextInput::getAttached()))
        last->m_isTouched = false;
    // This has to follow the clearing above: the attached box may be this very one, and its flag
    // must end up set.
    m_isTouched = true;
    onTapped(sender, event);
}

CLuaEditBoxDelegate* CLuaEditBox::getLuaDelegate()
{
    if (!m_luaDelegate)
    {
        m_luaDelegate = std::make_unique<CLuaEditBoxDelegate>();
        // The delegate must know its box before events arrive, as isOwn refuses them all without
        // one. setDelegate gets a bare pointer; ownership stays with m_luaDelegate.
        m_luaDelegate->setEditBox(this);
        setDelegate(m_luaDelegate.get());
    }
    return m_luaDelegate.get();
}

void CLuaEditBox::setShowClearBtn(int mode)
{
    setClearBtnState(mode);
}

void CLuaEditBox::keyboardWillShow(const KeyboardInfo& info)
{
    CLuaEditBoxDelegate* const listener = getListener();
    if (!listener)
        return;
    // The first call runs a script, which may let go of the box. The reference keeps the box, and
    // with it the listener it owns, alive for the second call.
    const engine::Ref<CLuaEditBox> self(this);
    listener->onKeyboardWillShow(this, info);
    listener->onKeyboardFrameHeightChanged(this, info.end.minY(), info.end.size.height, info.duration);
}

void CLuaEditBox::keyboardDidShow(const KeyboardInfo& info)
{
    if (CLuaEditBoxDelegate* const listener = getListener())
        listener->onKeyboardDidShow(this, info);
}

void CLuaEditBox::keyboardWillHide(const KeyboardInfo& info)
{
    if (CLuaEditBoxDelegate* const listener = getListener())
        listener->onKeyboardWillHide(this, info);
}

void CLuaEditBox::keyboardDidHide(const KeyboardInfo& info)
{
    // The listener is fetched before the flag is cleared, since getListener gives null afterwards.
    // The flag is cleared before the script runs and also when there is no listener, so the next
    // keyboard needs a new tap.
    CLuaEditBoxDelegate* const listener = getListener();
    m_isTouched = false;
    if (listener)
        listener->onKeyboardDidHide(this, info);
}
