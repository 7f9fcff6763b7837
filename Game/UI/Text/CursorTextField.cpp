/*
 * Runs a text field with a cursor of its own, opened and closed by taps. m_input holds the real
 * text, and the label shows a form derived from it, with dots or capitals. Typing, deleting and
 * setText take the same path: change m_input, then internalSetString, then updateCursorPos. The
 * order matters, because the dots are counted from m_input, and the scale and the cursor follow
 * the size of what is shown. m_isIMEShowing records whether the field has opened the keyboard.
 * onEnter starts touches and makes the field its own delegate; onExit stops touches and closes the
 * keyboard.
 */
#include "Game/UI/Text/CursorTextField.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Platform/Unicode.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/TextCursor.h"

#include <algorithm>
#include <cmath>
#include <utility>

using engine::Point;
using engine::Size;

namespace
{
// The selection's mark is a child of the field's parent, so no other child there may carry this
// tag.
constexpr int selectionTag = 58;
constexpr int cursorWidth = 4;
constexpr float mostTapWay = 10;
constexpr engine::Color4B selectionColor{81, 43, 255, 255};
constexpr const char* dot = "●";

Zentik::CUIContext& uiContext()
{
    return *Zentik::getEngine()->getUIContext();
}
}

bool CursorTextField::isRefused(const std::string& text)
{
    const std::vector<std::string>& refused = GlobalData::instance()->getConfigData()->getSpecialCharacters();
    // Compares the whole typed piece with each entry and does not search inside a longer piece.
    return std::find(refused.begin(), refused.end(), text) != refused.end();
}

CursorTextField* CursorTextField::textFieldWithPlaceHolder(const char* placeHolder, const Size& touchSize,
                                                           const std::string& font, float fontSize, int maxLength, int,
                                                           bool keepCase)
{
    auto* const field = new CursorTextField;
    return engine::autoreleased(field, field->setUp(placeHolder, touchSize, font, fontSize, maxLength, keepCase));
}

CursorTextField* CursorTextField::addSearchField(engine::Node* box, const CFontManager::fontConfig& font)
{
    constexpr int longestWord = 20;
    const Size size = box->getContentSize();
    // A box 200 wide with a font of size 14 gives a touch area of 140 by 24. The field also shows
    // capitals, since the last argument turns keepCase off.
    CursorTextField* const field =
        textFieldWithPlaceHolder("", {0.7f * size.width, static_cast<float>(font.size + 10)}, font.fontFile,
                                 static_cast<float>(font.size), longestWord, 0, false);
    if (!field)
        return nullptr;
    field->setPosition(size.width / 2, size.height / 2);
    field->setColor(font.color);
    field->setCursorColor({166, 166, 166});
    box->addChild(field);
    field->closeIME();
    return field;
}

bool CursorTextField::setUp(const char* placeHolder, const Size& touchSize, const std::string& font, float fontSize,
                            int maxLength, bool keepCase)
{
    if (!initWithString("", font, fontSize))
        return false;
    if (placeHolder)
        setPlaceHolder(placeHolder);
    m_maxLength = maxLength;
    m_keepCase = keepCase;
    m_touchSize = touchSize;
    // Comes after initWithString, because the cursor is placed at half the height of the label's
    // content.
    initCursorSprite(touchSize.height);
    return true;
}

CursorTextField::CursorTextField()
{
    setCanAddToBatch(false);
}

CursorTextField::~CursorTextField() = default;

void CursorTextField::initCursorSprite(float height)
{
    engine::Sprite* const cursor = makeTextCursor(cursorWidth, static_cast<int>(height));
    cursor->setPosition(0, getContentSize().height / 2);
    cursor->setVisible(false);
    addChild(cursor);
    m_cursor = cursor;
    startBlinking();
}

void CursorTextField::startBlinking()
{
    if (m_cursor)
        blink(m_cursor);
}

// The text, and what shows of it

void CursorTextField::setText(const std::string& text)
{
    // Takes the text as it is: the length, the width and the refused characters are checked in
    // onTextFieldInsertText, not here.
    m_input = text;
    internalSetString(text);
    updateCursorPos();
}

std::string CursorTextField::getInput() const
{
    return m_input;
}

void CursorTextField::internalSetString(const std::string& text)
{
    std::string shown;
    // The dots are counted from m_input and not from the argument, so m_input must be up to date
    // before the call. Characters count, not bytes: a letter of two bytes gives one dot.
    if (m_isPassword)
        for (int i = engine::countCharacters(m_input); i > 0; --i)
            shown += dot;
    else
        shown = text;
    // Only the letters a to z change. The bytes of longer UTF-8 characters lie outside that range
    // and stay whole. m_input keeps the case as typed, and so does what getInput returns.
    if (!m_keepCase)
        std::transform(shown.begin(), shown.end(), shown.begin(),
                       [](char letter) { return letter >= 'a' && letter <= 'z' ? letter - 'a' + 'A' : letter; });
    setString(shown);
}

void CursorTextField::setisPassword(bool password)
{
    m_isPassword = password;
    internalSetString(m_input);
}

bool CursorTextField::getisPassword() const
{
    return m_isPassword;
}

bool CursorTextField::getCutIfToolong() const
{
    return m_cutsLongText;
}

void CursorTextField::setCutIfToolong(bool cut)
{
    m_cutsLongText = cut;
}

void CursorTextField::setStringRestrainSize(const Size& size)
{
    // The width is kept for fitsWidth, which checks whole texts later. Here a single letter is
    // tried, and the font only ever shrinks; the height given is not used.
    m_restrainWidth = size.width;
    const auto current = static_cast<int>(getFontSize());
    const int fitting = uiContext().autofitString("a", size.width, getFontName().c_str(), current);
    if (fitting >= current)
        return;
    setFontSize(static_cast<float>(fitting));
    setOriFontSize(static_cast<float>(fitting));
}

bool CursorTextField::fitsWidth(const std::string& text) const
{
    const auto current = static_cast<int>(getFontSize());
    // Without a width everything fits. Otherwise a text fits if autofitString would leave the size
    // alone: at size 14, an answer of 12 means it is too wide.
    return m_restrainWidth <= 0 ||
           uiContext().autofitString(text.c_str(), m_restrainWidth, getFontName().c_str(), current) >= current;
}

// Typing

bool CursorTextField::replacesDefault()
{
    // True only while the default name is both selected and unchanged. The call also ends the
    // selection, so the next key adds to the text; callers must clear m_input themselves when they
    // get true.
    const bool replaces = m_isSelected && m_input == Zentik::localized("guide_default_name");
    if (replaces)
        unselectText();
    return replaces;
}

bool CursorTextField::onTextFieldInsertText(engine::TextField* field, const char* text, int length)
{
    // Built from the length, so the text needs no closing zero. A null text or a negative length
    // gives an empty string.
    const std::string typed(text ? text : "", text ? static_cast<size_t>(std::max(length, 0)) : 0);
    // A line break ends the typing. "ab\ncd" inserts "ab", closes the keyboard and drops "cd". The
    // inner call gets only what precedes the first break, so it goes no deeper.
    if (const size_t lineEnd = typed.find('\n'); lineEnd != std::string::npos)
    {
        if (lineEnd > 0)
            onTextFieldInsertText(field, text, static_cast<int>(lineEnd));
        closeIME();
        return true;
    }
    // Done before the limits are checked, so that the default name takes no room from the new one.
    if (replacesDefault())
        m_input.clear();
    if (typed.empty() || isRefused(typed))
        return true;

    std::string candidate = m_input + typed;
    const bool hasLimit = m_maxLength >= 0;
    if (hasLimit && engine::countCharacters(m_input) >= m_maxLength)
        return true;
    // The limit counts characters, while allowed is a length in bytes. With a limit of 5, "abc"
    // and a typed "def" make six characters: "abcde" remains if long text is cut, otherwise the
    // whole piece is refused and "abc" stays.
    const size_t allowed = hasLimit ? engine::prefixLength(candidate, m_maxLength) : candidate.size();
    if (!getCutIfToolong() && (allowed < candidate.size() || !fitsWidth(candidate)))
        return true;
    candidate.resize(allowed);
    // Takes whole characters off the end, never single bytes. The test for empty ends the loop
    // even when nothing fits.
    while (!candidate.empty() && !fitsWidth(candidate))
        candidate.resize(engine::lastCharacter(candidate));
    m_input = candidate;
    internalSetString(m_input);
    updateCursorPos();
    return true;
}

bool CursorTextField::onTextFieldDeleteBackward(engine::TextField*, const char*, int)
{
    // A selected default name goes at once; otherwise one character goes, however many bytes it
    // has.
    if (replacesDefault())
        m_input.clear();
    else
        m_input.resize(engine::lastCharacter(m_input));
    internalSetString(m_input);
    updateCursorPos();
    // The label shows the right text already.
    return true;
}

// Asks only whether there is room for at least one more character. The bytes are not compared with
// the limit: with a limit of 5 and four characters, one of three bytes may still come in.
bool CursorTextField::couldInsertLen(int bytes)
{
    // What is too long is refused when it is inserted, where its characters are known.
    return bytes <= 0 || m_maxLength <= 0 || getCutIfToolong() || engine::countCharacters(m_input) < m_maxLength;
}

bool CursorTextField::onTextFieldAttachWithIME(engine::TextField*)
{
    if (!m_input.empty())
        setPositionX(m_cursor, getContentSize().width + 1);
    return false;
}

bool CursorTextField::onTextFieldDetachWithIME(engine::TextField*)
{
    return false;
}

void CursorTextField::openIME()
{
    // The flag and the cursor are set before the keyboard is asked for, so that callbacks during
    // openKeyboard find the field open.
    m_isIMEShowing = true;
    showOrHideCursor(true);
    updateCursorPos();
    openKeyboard();
}

void CursorTextField::closeIME(float)
{
    m_isIMEShowing = false;
    showOrHideCursor(false);
    closeKeyboard();
}

bool CursorTextField::isIMEShowing() const
{
    return m_isIMEShowing;
}

// The cursor and the selection

void CursorTextField::updateCursorPos()
{
    const Size& size = getContentSize();
    // A text wider than the touch area is scaled down to it: 200 in an area of 140 gives 0.7. The
    // scale is set anew at each call, so it returns to 1 when the text gets shorter, and a scale
    // set from outside is lost.
    setScale(m_touchSize.width > 0 && size.width > m_touchSize.width ? m_touchSize.width / size.width : 1);
    // An empty field has its cursor in the middle, any other just past the right end of the text.
    if (m_cursor)
        m_cursor->setPosition(getString().empty() ? size.width / 2 : size.width + 2, size.height / 2);
}

void CursorTextField::setPositionX(engine::Sprite* sprite, float x)
{
    if (sprite)
        sprite->setPositionX(x);
}

void CursorTextField::fitText(float width, int fullSize)
{
    // Starts from fullSize and not from the present size, so a text that became shorter can grow
    // again.
    const int size = uiContext().autofitString(getString().c_str(), width, getFontName().c_str(), fullSize);
    if (static_cast<float>(size) == getFontSize())
        return;
    setFontSize(static_cast<float>(size));
    // Another size changes the width of the text, so the scale and the cursor have to follow.
    updateCursorPos();
    showOrHideCursor(m_isIMEShowing);
}

void CursorTextField::setCursorColor(const engine::Color3B& color)
{
    if (m_cursor)
        m_cursor->setColor(color);
}

void CursorTextField::showOrHideCursor(bool shown)
{
    if (m_cursor)
        m_cursor->setVisible(shown);
}

void CursorTextField::selectText()
{
    // Set even without a parent: then there is no mark to see, but replacesDefault still counts
    // the text as selected.
    m_isSelected = true;
    if (!getParent())
        return;
    const Size& size = getContentSize();
    engine::ColorLayer* const mark = engine::ColorLayer::create(selectionColor, size.width, size.height);
    mark->setAnchorPoint({0.5f, 0.5f});
    // The lower left corner of a field centred on its position: at (100, 50) with a content of 60
    // by 20 this is (70, 40).
    mark->setPosition(getPositionX() - size.width / 2, getPositionY() - size.height / 2);
    getParent()->addChild(mark, 0, selectionTag);
}

void CursorTextField::unselectText()
{
    m_isSelected = false;
    if (getParent())
        getParent()->removeChildByTag(selectionTag, true);
}

// Touches

void CursorTextField::setTouchSize(const Size& size)
{
    m_touchSize = size;
}

Size CursorTextField::getTouchSize() const
{
    return m_touchSize;
}

void CursorTextField::setMeasureParentSize(bool measure)
{
    m_measuresParent = measure;
}

engine::Rect CursorTextField::getRect() const
{
    const Size& size = getContentSize();
    // Relative to the field's own middle, not to its parent: 60 by 20 starts at (-30, -10).
    return {-size.width / 2, -size.height / 2, size.width, size.height};
}

bool CursorTextField::isInTextField(engine::Touch* touch)
{
    constexpr float least = 5; ///< a smaller area counts as none
    const auto isArea = [](const Size& size) { return size.width > least && size.height > least; };
    // Without a usable touch area the field's own content is tested. If that is tiny too, as with
    // hardly any text, or if the parent is to be measured, the parent's area counts, so there is
    // still something to hit.
    if (!isArea(m_touchSize))
        return containsTouchLocation(touch, !m_measuresParent && isArea(getContentSize()) ? this : getParent());
    const Point place = convertTouchToNodeSpaceAR(touch);
    // The far edge does not belong to the area. With the anchor in the middle and a width of 140,
    // x runs from -70 to just below 70.
    const auto isWithin = [](float value, float from, float length) { return value >= from && value < from + length; };
    if (getHorizontalAlignment() == engine::HorizontalAlignment::Left)
        return isWithin(place.x, 0, m_touchSize.width) &&
               isWithin(place.y, -m_touchSize.height / 2, m_touchSize.height);
    const Point& anchor = getAnchorPoint();
    return isWithin(place.x, -m_touchSize.width * (1 - anchor.x), m_touchSize.width) &&
           isWithin(place.y, -m_touchSize.height * (1 - anchor.y), m_touchSize.height);
}

void CursorTextField::onEnter()
{
    TextField::onEnter();
    startTouches(this, false);
    setDelegate(this);
}

void CursorTextField::onExit()
{
    stopTouches(this);
    // Closed before the base class leaves the scene, or the keyboard would stay open for a field
    // that is gone.
    closeIME();
    TextField::onExit();
}

bool CursorTextField::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_touchStart = touch->getLocation();
    // Where the touch lies does not matter yet: ccTouchEnded must also hear of taps elsewhere,
    // because they close the keyboard.
    return isVisible();
}

void CursorTextField::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    const Point way = touch->getLocation() - m_touchStart;
    // Each direction is measured by itself, so a way of (9, 9) is still a tap while (11, 0) is a
    // drag and changes nothing.
    if (std::abs(way.x) > mostTapWay || std::abs(way.y) > mostTapWay)
        return;
    if (isInTextField(touch))
        onTapped();
    else if (m_isIMEShowing)
        closeIME();
}

void CursorTextField::onTapped()
{
    // Reads the flag and clears it in one step, so the selection is removed at the first tap and
    // later taps leave it alone.
    if (std::exchange(m_clearsSelectionOnTap, false))
        unselectText();
    openIME();
}

// Initialising this static object does the binding, so no other code has to call it. Scripts know
// the methods by the quoted names: a C++ method can be renamed freely, but a changed string breaks
// the scripts that use it.
static const auto binding = engine::ScriptClass<CursorTextField, engine::TextField>("Game", "CursorTextField")
                                .function("textFieldWithPlaceHolder", &CursorTextField::textFieldWithPlaceHolder)
                                .method("setText", &CursorTextField::setText)
                                .method("getInput", &CursorTextField::getInput)
                                .method("openIME", &CursorTextField::openIME)
                                .method("closeIME", &CursorTextField::closeIME, 0.0f)
                                .method("isIMEShowing", &CursorTextField::isIMEShowing)
                                .method("setisPassword", &CursorTextField::setisPassword)
                                .method("getisPassword", &CursorTextField::getisPassword)
                                .method("selectText", &CursorTextField::selectText)
                                .method("unselectText", &CursorTextField::unselectText)
                                .method("setStringRestrainSize", &CursorTextField::setStringRestrainSize)
                                .method("getCutIfToolong", &CursorTextField::getCutIfToolong)
                                .method("setCutIfToolong", &CursorTextField::setCutIfToolong)
                                .method("setTouchSize", &CursorTextField::setTouchSize)
                                .method("getTouchSize", &CursorTextField::getTouchSize)
                                .method("setMeasureParentSize", &CursorTextField::setMeasureParentSize)
                                .method("isInTextField", &CursorTextField::isInTextField)
                                .method("getRect", &CursorTextField::getRect)
                                .method("setCursorColor", &CursorTextField::setCursorColor)
                                .method("showOrHideCursor", &CursorTextField::showOrHideCursor);
