/*
 * Reports typing and keyboard events of a text input to a delegate and moves the input up when the
 * keyboard would cover it. A tap makes the field the first responder and opens the keyboard;
 * keyboardWillShow then measures the overlap, asks the delegate and starts the move. The field
 * returns when the keyboard hides or another field takes over. All fields share the one first
 * responder, and the others ignore keyboard events. Delegate calls may run scripts, so several
 * methods hold references to the field and its delegate meanwhile. The script delegate hands each
 * event to its handler, and the bindings at the end register the classes for scripts.
 */
#include "Game/UI/Text/CDelegatableTextField.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/AskScript.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/Util/InputUtil.h"
#include "Game/Session/Application/GameApplication.h"

#include <utility>

using engine::Point;
using engine::Rect;
using engine::Size;

// Gives null if the set-up fails. The alignment is cast unchecked, so it has to be a valid value
// of the enum, and the unnamed int has no effect. The touch size starts empty, so font fitting
// does nothing until a touch width is set.
CDelegatableTextField* CDelegatableTextField::textFieldWithPlaceHolder(const char* placeHolder, const Size& size,
                                                                       int horizontalAlignment, const std::string& font,
                                                                       float fontSize, int maxLength,
                                                                       bool useLuaDelegate, int, bool keepCase)
{
    auto* const field = new CDelegatableTextField;
    if (!engine::autoreleased(field, field->setUp(placeHolder, size, font, fontSize, maxLength, keepCase)))
        return nullptr;
    field->setVerticalAlignment(engine::VerticalAlignment::Center);
    field->setHorizontalAlignment(static_cast<engine::HorizontalAlignment>(horizontalAlignment));
    field->setTouchSize({});
    if (useLuaDelegate)
        field->setTextDelegate(CLuaTextFieldDelegate::create());
    return field;
}

CDelegatableTextField::CDelegatableTextField() = default;

// The first responder is a plain pointer that does not keep its field alive, so it has to be
// cleared here or it would dangle.
CDelegatableTextField::~CDelegatableTextField()
{
    if (m_spFirstResponder == this)
        m_spFirstResponder = nullptr;
}

void CDelegatableTextField::setTextDelegate(CDelegatableTextFieldDelegate* delegate)
{
    // The first pointer is weak, the second keeps a script delegate alive. For any other delegate
    // the cast gives null, which also lets go of the script delegate held before.
    m_textDelegate = delegate;
    m_scriptDelegate = dynamic_cast<CLuaTextFieldDelegate*>(delegate);
}

// The text and its place

/// The touch width has no effect while it is 0.
int CDelegatableTextField::fittingFontSize(float largest) const
{
    // The caller picks the upper limit: the original font size when a text is set, the present one
    // while typing.
    const float width = getTouchSize().width;
    const int size = static_cast<int>(largest);
    return width > 0 ? getApp()->getUIContext()->autofitString(getString().c_str(), width, getFontName().c_str(), size)
                     : size;
}

void CDelegatableTextField::internalSetString(const std::string& text)
{
    CursorTextField::internalSetString(text);
    // Measuring starts from the original size each time, so the font can grow back when a shorter
    // text is set. The cursor comes last because its place depends on the size of the content.
    if (m_fitsFont)
        setFontSize(static_cast<float>(fittingFontSize(getOriFontSize())));
    updateCursorPos();
}

void CDelegatableTextField::updateCursorPos()
{
    constexpr int middleFrom = -99;
    Size size = getContentSize();
    // This stands before the check for a cursor, so the touch height is kept up to date for fields
    // without one too.
    if (m_fitsTouchHeight)
        setTouchSize({getTouchSize().width, size.height});
    if (m_cursorMode == 1 && getInput().empty())
        size.width = 0;
    if (!m_cursor)
        return;
    // The default origin of -100 is just below the limit, so the middle is used only after a
    // script or caller asks for it. Otherwise the cursor stands 2 behind the content: 80 by 30
    // gives 82, 15, and an empty input in mode 1 counts as 0 wide and gives 2, 15.
    const bool isInMiddle = getString().empty() && m_cursorOriginX >= middleFrom;
    m_cursor->setPosition(isInMiddle ? size.width / 2 : size.width + 2, size.height / 2);
}

/// The field slides back into its parent, or gives up what was added.
void CDelegatableTextField::restrainOverSize(const std::string& added)
{
    constexpr float roomToSlide = 10;
    if (added.empty() || !getParent())
        return;
    // The bounding box is in the parent's coordinates, so it is compared with a rectangle that
    // starts at the parent's origin.
    const Rect room({}, getParent()->getContentSize());
    const Rect box = getBoundingBox();
    if (room.contains({box.minX(), box.minY()}) && room.contains({box.maxX(), box.maxY()}))
        return;
    if (getContentSize().width + roomToSlide < room.size.width)
    {
        // The field ends up 2 inside the edge it crossed. In a parent 300 wide, a right edge at
        // 310 gives -12 and moves to 298; a left edge at -5 gives 7 and moves to 2.
        const float over = box.maxX() > room.maxX() ? room.maxX() - box.maxX() - 2 : room.minX() - box.minX() + 2;
        setPositionX(getPositionX() + over);
        return;
    }
    const std::string text = getInput();
    // Cuts as many bytes from the end as were added. The minimum keeps the subtraction from
    // wrapping around when the added text is longer than the input.
    setText(text.substr(0, text.size() - std::min(added.size(), text.size())));
}

// Typing

bool CDelegatableTextField::onTextFieldInsertText(engine::TextField* field, const char* text, int length)
{
    // The delegate may release the field or set another delegate during these calls. The
    // references keep both alive, and the same delegate hears the whole insertion.
    const engine::Ref<CDelegatableTextField> self(this);
    const engine::Ref<CDelegatableTextFieldDelegate> delegate = m_textDelegate.get();
    if (delegate && delegate->onPreInsertText(this, text, length))
        return true;

    const std::string before = getInput();
    const bool isHandled = CursorTextField::onTextFieldInsertText(field, text, length);
    const std::string after = getInput();
    // The length decides how much is copied, not a terminating zero. A null text or a negative
    // length gives an empty string.
    const std::string typed(text ? text : "", text ? static_cast<size_t>(std::max(length, 0)) : 0);
    // What the input really gained is reported, which can differ from what was typed: going from
    // "ab" to "abcd" gives "cd". If the input did not grow, the typed text is used.
    const std::string added = after.size() > before.size() ? after.substr(before.size()) : typed;
    if (m_fitsFont)
    {
        // Starting from the present size means that this step can only make the font smaller.
        const int fitting = fittingFontSize(getFontSize());
        if (static_cast<float>(fitting) < getFontSize())
        {
            setFontSize(static_cast<float>(fitting));
            updateCursorPos();
        }
    }
    else if (m_staysInParent && after != before)
        restrainOverSize(added);

    if (!delegate)
        return isHandled;
    // A lone line break ends the input instead of counting as text. The delegate then hears an
    // empty change followed by onIMEClosed with byEnter true, where keyboardWillHide passes false.
    if (typed != "\n")
    {
        delegate->onTextChanged(this, added.c_str(), 0);
        return isHandled;
    }
    delegate->onTextChanged(this, "", 0);
    delegate->onIMEClosed(this, getInput().empty(), true);
    showOrHideCursor(false);
    InputUtil::setEnableKeyboardStateCheck(false);
    return isHandled;
}

// The delegate gets no added text but the length of what was deleted. Insertions pass a length of
// 0, so a delegate can tell the two apart.
bool CDelegatableTextField::onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length)
{
    const bool isHandled = CursorTextField::onTextFieldDeleteBackward(field, deleted, length);
    updateCursorPos();
    if (const engine::Ref<CDelegatableTextFieldDelegate> delegate = m_textDelegate.get())
        delegate->onTextChanged(this, "", length);
    return isHandled;
}

// The keyboard

void CDelegatableTextField::onTapped()
{
    if (!m_opensKeyboardOnTap)
        return;
    const engine::Ref<CDelegatableTextField> self(this);
    // The change of responder comes first, so that the field used before is back in its place
    // before the delegate hears of the tap. The call in showKeyboard then changes nothing, unless
    // the delegate has picked another field meanwhile.
    setFirstResponder(this);
    CursorTextField::onTapped();
    if (const engine::Ref<CDelegatableTextFieldDelegate> delegate = m_textDelegate.get())
        delegate->onTouchShowKeyboard(this);
    showKeyboard();
}

void CDelegatableTextField::setFirstResponder(CDelegatableTextField* field)
{
    // The new responder is in place before the last one goes home, so a delegate called from
    // goHome already finds the new state. The last field gets no onKeyboardHidden or onIMEClosed
    // from here, at most onTextFieldMoveEnd. Null is allowed and leaves no responder.
    const engine::Ref<CDelegatableTextField> last = std::exchange(m_spFirstResponder, field);
    if (!last || last == field)
        return;
    last->goHome();
    if (!field) // nobody hears any more that the keyboard goes
        InputUtil::setEnableKeyboardStateCheck(false);
}

void CDelegatableTextField::showKeyboard()
{
    setFirstResponder(this);
    // The flag belongs to the single field and goHome clears it, so a field that takes over while
    // the keyboard is up still opens its own input.
    if (m_isKeyboardShown)
        return;
    openIME();
    startBlinking();
    if (m_watchesKeyboard)
        InputUtil::setEnableKeyboardStateCheck(true);
}

void CDelegatableTextField::keyboardWillShow(const engine::KeyboardInfo& info)
{
    constexpr float roomBelow = 4;
    if (m_spFirstResponder != this)
        return;
    m_isKeyboardShown = true;

    // A keyboard that changes its height is measured from the field's own place.
    const float shownY = getPositionY();
    // The field is put back without animation just for measuring; shownY remembers where the
    // player saw it. Without this the overlap would be too small by the distance already moved.
    if (m_isAdjusted)
    {
        stopAllActions();
        setPositionY(m_homeY);
    }
    Rect place = getNodeToWorldTransform().apply(Rect({}, getContentSize()));
    place.origin.y -= getApp()->getGraphicsContext()->adjustedScale(roomBelow);
    const bool isCovered = place.intersects(info.end);
    // The overlap is in world units and includes the room below. With an adjusted room of 4, a
    // field whose bottom is at 250 and a keyboard top at 300 give 300 - 246 = 54, so the bottom
    // ends up at 304.
    const float overlap = isCovered ? info.end.maxY() - place.minY() : 0;

    // Cleared before the delegate is asked: if it refuses the move, the field stays at its own
    // place and goHome has nothing to undo.
    m_isAdjusted = false;
    if (const engine::Ref<CDelegatableTextFieldDelegate> delegate = m_textDelegate.get())
    {
        delegate->onKeyboardShowed(this);
        // The delegate is asked even when nothing is covered, with an overlap of 0.
        if (!delegate->onAdjustTextField(this, overlap, info.end.maxY(), info.duration))
            return;
    }
    if (!isCovered || !getParent())
        return;
    m_isAdjusted = true;
    // Read again after the delegate calls, since the delegate may have moved the field itself.
    m_homeY = getPositionY();
    // The way through world space is needed because the overlap is measured there, while the
    // field's position is relative to its parent, which may be scaled.
    const Point world = getParent()->convertToWorldSpace(getPosition());
    const Point target = getParent()->convertToNodeSpace({world.x, world.y + overlap});
    // The move starts from where the field was last seen, so it does not jump home first when the
    // keyboard only changes its height.
    setPositionY(shownY);
    stopAllActions();
    runAction(engine::Sequence::create({engine::MoveTo::create(info.duration, {getPositionX(), target.y}),
                                        engine::CallFunction::create({this, &CDelegatableTextField::onTextAnimEnd})}));
}

// Jumps back without animation. Only a field that was moved reports the end of a move, and a
// second call does nothing more because the flag is already cleared. A running move has to be
// stopped first, or it would go on changing the position.
void CDelegatableTextField::goHome()
{
    m_isKeyboardShown = false;
    if (!std::exchange(m_isAdjusted, false))
        return;
    stopAllActions();
    setPositionY(m_homeY);
    onTextAnimEnd();
}

// Runs at the end of the move up and also directly from goHome, so the delegate hears of both
// directions through the same call.
void CDelegatableTextField::onTextAnimEnd()
{
    if (const engine::Ref<CDelegatableTextFieldDelegate> delegate = m_textDelegate.get())
        delegate->onTextFieldMoveEnd(this);
}

void CDelegatableTextField::keyboardWillHide(const engine::KeyboardInfo&)
{
    if (m_spFirstResponder != this || !m_isKeyboardShown)
        return;
    const engine::Ref<CDelegatableTextField> self(this);
    // Fetched before goHome, whose callback might set another delegate; this one still hears the
    // rest.
    const engine::Ref<CDelegatableTextFieldDelegate> delegate = m_textDelegate.get();
    // Also clears the shown flag, so if closing the input below reports another hide, that call
    // returns at the check above. The delegate hears the end of the move first, then
    // onKeyboardHidden, then onIMEClosed.
    goHome();
    if (delegate)
        delegate->onKeyboardHidden(this);
    showOrHideCursor(false);
    if (delegate)
        delegate->onIMEClosed(this, getInput().empty(), false);
    if (isIMEShowing())
        closeIME();
    // Touches are switched on for the whole game, even if a delegate or script had turned them off
    // during typing.
    engine::Director::instance()->getTouchDispatcher()->setDispatchEvents(true);
    InputUtil::setEnableKeyboardStateCheck(false);
}

// Scripts

CLuaTextFieldDelegate* CLuaTextFieldDelegate::create()
{
    return engine::autoreleased(new CLuaTextFieldDelegate);
}

// The field itself is not passed to the script, here or in the other handlers, so a script has to
// know which field its handler belongs to.
bool CLuaTextFieldDelegate::onPreInsertText(CDelegatableTextField*, const char* text, int length)
{
    return engine::askScript(m_preInsertText, {text, length});
}

void CLuaTextFieldDelegate::onTextChanged(CDelegatableTextField*, const char* added, int length)
{
    // The script's answer is ignored, as the text has already changed.
    engine::askScript(m_textChange, {added, length});
}

void CLuaTextFieldDelegate::onIMEClosed(CDelegatableTextField*, bool textIsEmpty, bool byEnter)
{
    engine::askScript(m_imeClose, {textIsEmpty, byEnter});
}

bool CLuaTextFieldDelegate::onAdjustTextField(CDelegatableTextField*, float overlap, float keyboardTop, float seconds)
{
    // The floats are widened to double for the script. The true at the end agrees with the base
    // class, which lets the field move.
    return engine::askScript(m_adjustTextField, {double{overlap}, double{keyboardTop}, double{seconds}}, true);
}

void CLuaTextFieldDelegate::onKeyboardHidden(CDelegatableTextField*)
{
    engine::askScript(m_keyboardHidden, {""});
}

void CLuaTextFieldDelegate::onKeyboardShowed(CDelegatableTextField*)
{
    engine::askScript(m_keyboardShowed, {""});
}

void CLuaTextFieldDelegate::onTextFieldMoveEnd(CDelegatableTextField*)
{
    engine::askScript(m_moveEnd, {""});
}

void CLuaTextFieldDelegate::onTouchShowKeyboard(CDelegatableTextField*)
{
    engine::askScript(m_touchShowKeyboard, {""});
}

static const auto listenerBinding =
    engine::ScriptClass<CDelegatableTextFieldDelegate>("Game", "CDelegatableTextFieldDelegate");

// The handler names, with the spelling "Keybaord", are what scripts call, so changing one here
// breaks the scripts that use it.
static const auto delegateBinding =
    engine::ScriptClass<CLuaTextFieldDelegate, engine::Object>("Game", "CLuaTextFieldDelegate")
        .part<CDelegatableTextFieldDelegate>("CDelegatableTextFieldDelegate")
        .function("create", &CLuaTextFieldDelegate::create)
        .method("setPreInsertTextHandler", &CLuaTextFieldDelegate::setPreInsertTextHandler)
        .method("setTextChangeHandler", &CLuaTextFieldDelegate::setTextChangeHandler)
        .method("setIMECloseHandler", &CLuaTextFieldDelegate::setIMECloseHandler)
        .method("setAdjustTextFieldHandler", &CLuaTextFieldDelegate::setAdjustTextFieldHandler)
        .method("setKeybaordShowedHandler", &CLuaTextFieldDelegate::setKeybaordShowedHandler)
        .method("setKeybaordHiddenHandler", &CLuaTextFieldDelegate::setKeybaordHiddenHandler)
        .method("setTextFieldMoveEndHandler", &CLuaTextFieldDelegate::setTextFieldMoveEndHandler)
        .method("setTouchShowKeyboardHandler", &CLuaTextFieldDelegate::setTouchShowKeyboardHandler);

// Statics of one source file are initialised from top to bottom, so the delegate classes are
// registered before the field that uses them. Scripts can set only script delegates, and
// getHandlerRegister gives them null when the delegate is of another kind.
static const auto binding =
    engine::ScriptClass<CDelegatableTextField, CursorTextField>("Game", "CDelegatableTextField")
        .function("textFieldWithPlaceHolder", &CDelegatableTextField::textFieldWithPlaceHolder)
        .method("setTextDelegate",
                [](CDelegatableTextField& field, CLuaTextFieldDelegate* delegate) { field.setTextDelegate(delegate); })
        .method("getHandlerRegister", [](CDelegatableTextField& field)
                { return dynamic_cast<CLuaTextFieldDelegate*>(field.getHandlerRegister()); })
        .function("setFirstResponder", &CDelegatableTextField::setFirstResponder)
        .method("showKeyboard", &CDelegatableTextField::showKeyboard)
        .method("markUnadjusted", &CDelegatableTextField::markUnadjusted)
        .method("getCursor", &CDelegatableTextField::getCursor)
        .method("setCursorPos", &CDelegatableTextField::setCursorPos)
        .method("setCursorOriginPosX", &CDelegatableTextField::setCursorOriginPosX)
        .method("setTouchShowKeyboard", &CDelegatableTextField::setTouchShowKeyboard)
        .method("setDisableTouchWhileInput", &CDelegatableTextField::setDisableTouchWhileInput)
        .method("setAutoRestrainSize", &CDelegatableTextField::setAutoRestrainSize)
        .method("setTextAutoFit", &CDelegatableTextField::setTextAutoFit)
        .method("setEnableKeyboardStateCheck", &CDelegatableTextField::setEnableKeyboardStateCheck)
        .method("setAutoFitTouchSize", &CDelegatableTextField::setAutoFitTouchSize);
