/*
 * Runs a text input of several lines that keeps two texts: m_input as typed, and m_laidOut with
 * line breaks added. Typing, deleting and setText change m_input and then call showText, which
 * derives the layout, the font size, the line height and the cursor from it, in that order. The
 * field is its own delegate at first, so its insert and delete calls come back to its own
 * handlers, but another delegate can take that place. Touches open and close the keyboard, and
 * script handlers are told how far the keyboard covers the field.
 */
#include "Game/UI/Text/MLCursorTextField.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Platform/Unicode.h"
#include "Engine/Script/AskScript.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CursorTextField.h"
#include "Game/UI/Text/TextCursor.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Point;
using engine::Rect;
using engine::Size;

namespace
{
constexpr int cursorWidth = 2;
constexpr int cursorHeight = 30;
constexpr float cursorMargin = 5; ///< beside the box
constexpr float roomBelow = 4;    ///< between the field and the keyboard

/// The byte after the character that starts at one.
size_t endOfCharacter(const std::string& text, size_t start)
{
    size_t end = start + 1;
    // Bytes of the form 10xxxxxx continue a character: one of three bytes that starts at 4 ends at
    // 7.
    while (end < text.size() && (static_cast<unsigned char>(text[end]) & 0xC0) == 0x80)
        ++end;
    return end;
}

/// Between words, or within one that is too long for a line. A line takes one character at least, however narrow the
/// box is.
std::string breakLines(std::string text, float width, const std::string& font, float fontSize)
{
    size_t line = 0;
    for (size_t place = 0; place < text.size();)
    {
        const size_t end = endOfCharacter(text, place);
        const bool fits = engine::Label::measure(text.substr(line, end - line), font, fontSize).width <= width;
        if (fits || place == line)
        {
            place = end;
            continue;
        }
        const size_t blank = text.rfind(' ', place);
        if (blank != std::string::npos && blank >= line)
            place = blank + 1;
        // The blank stays at the end of its line, so breaks are all that is added. With room for
        // four characters, "ab cd" fails at 4, the blank is at 2, and "ab \ncd" goes on from 4.
        text.insert(place, 1, '\n');
        line = ++place;
    }
    return text;
}
}

MLCursorTextField* MLCursorTextField::textFieldWithPlaceHolder(const char* placeHolder, const std::string& font,
                                                               float fontSize, const Size& box, int)
{
    auto* const field = new MLCursorTextField;
    return engine::autoreleased(field, field->setUp(placeHolder, font, fontSize, box));
}

MLCursorTextField::MLCursorTextField() = default;

MLCursorTextField::~MLCursorTextField() = default;

bool MLCursorTextField::setUp(const char* placeHolder, const std::string& font, float fontSize, const Size& box)
{
    m_box = box;
    m_baseFontSize = fontSize;
    // The label is wider than m_box, which leaves the cursor room behind a full line; the text is
    // laid out in m_box alone.
    if (!initWithString("", font, fontSize, {box.width + adjusted(cursorMargin), box.height},
                        engine::HorizontalAlignment::Left))
        return false;
    if (placeHolder)
        setPlaceHolder(placeHolder);
    initCursorSprite();
    return true;
}

void MLCursorTextField::initCursorSprite()
{
    engine::Sprite* const cursor = makeTextCursor(cursorWidth, cursorHeight);
    cursor->setVisible(false);
    addChild(cursor);
    blink(cursor);
    m_cursor = cursor;
    setDelegate(this);
    updateLineHeight();
    updateCursorPos();
}

void MLCursorTextField::setCursorColor(const engine::Color3B& color)
{
    if (m_cursor)
        m_cursor->setColor(color);
}

// Lines

Size MLCursorTextField::getTextDimension(const std::string& text)
{
    return measure(text, getFontName(), getFontSize());
}

Size MLCursorTextField::getRestrictSize() const
{
    return m_box;
}

void MLCursorTextField::updateLineHeight()
{
    // Half the height of two lines is the step from one to the next. It depends on the font size,
    // so showText measures it again after each layout.
    m_lineHeight = getTextDimension("|\n|").height / 2;
}

void MLCursorTextField::layoutText(std::string& text, const Size& box, const std::string& font, float& fontSize)
{
    constexpr float smallestFont = 6;
    std::erase(text, '\n');
    // The font size comes in as the largest one allowed and goes out as the one used. For 24 the
    // call gets 25, and an answer of 25 leads back to 24.
    const int largest = static_cast<int>(fontSize) + 1;
    const int fitting = getApp()->getUIContext()->autofitString(text.c_str(), box, font.c_str(), largest);
    fontSize = std::max(static_cast<float>(fitting - 1), smallestFont);
    // Lines of long words may need a little more room than that measured.
    std::string lines = breakLines(text, box.width, font, fontSize);
    // At the smallest size the loop ends even if the text is still too tall.
    while (fontSize > smallestFont && measure(lines, font, fontSize).height > box.height)
        lines = breakLines(text, box.width, font, --fontSize);
    text = lines;
}

void MLCursorTextField::showText()
{
    m_laidOut = m_input;
    // Each layout starts from the base size, so that the text grows again when it gets shorter.
    float fontSize = m_baseFontSize;
    layoutText(m_laidOut, m_box, getFontName(), fontSize);
    setFontSize(fontSize);
    setString(m_laidOut);
    // The breaks of the layout are nothing that the player typed.
    setCharacterCount(engine::countCharacters(m_input));
    updateLineHeight();
    updateCursorPos();
}

void MLCursorTextField::setText(const std::string& text)
{
    // The limit of setMaxBytes is not applied here. A longer text stays whole, and
    // onTextFieldInsertText then refuses more until enough is deleted.
    m_input = text;
    std::erase(m_input, '\n');
    showText();
}

// The cursor

float MLCursorTextField::getLineY(int line) const
{
    return m_box.height - (static_cast<float>(line) + 0.5f) * m_lineHeight;
}

Point MLCursorTextField::getCursorPos(int index)
{
    if (index < 0)
        return {0, getLineY(0)};
    const std::string before = m_laidOut.substr(0, static_cast<size_t>(index) + 1);
    const size_t lineBreak = before.rfind('\n');
    const std::string line = lineBreak == std::string::npos ? before : before.substr(lineBreak + 1);
    return {line.empty() ? 0 : getTextDimension(line).width,
            getLineY(static_cast<int>(std::count(before.begin(), before.end(), '\n')))};
}

void MLCursorTextField::updateCursorPos()
{
    if (m_cursor)
        m_cursor->setPosition(getCursorPos(static_cast<int>(m_laidOut.size()) - 1));
}

int MLCursorTextField::setCursorPos(float x, float y)
{
    const float wantedY = getLineY(static_cast<int>((m_box.height - y) / std::max(m_lineHeight, 1.0f)));
    int found = -1;
    for (size_t place = 0; place < m_laidOut.size();)
    {
        place = endOfCharacter(m_laidOut, place);
        const int index = static_cast<int>(place) - 1;
        const Point point = getCursorPos(index);
        if (point.y != wantedY || point.x <= 0)
            continue;
        // Replaced as long as the characters end left of x, so a point behind the line finds its
        // last character. A line without characters leaves -1 and the cursor where it was.
        found = index;
        if (point.x >= x)
            break;
    }
    // Only the cursor moves: insertText still adds at the end, and the next showText takes the
    // cursor back there.
    if (found >= 0 && m_cursor)
        m_cursor->setPosition(getCursorPos(found));
    return found;
}

// Typing

void MLCursorTextField::insertText(const char* text, int length)
{
    // The delegate or a script may let go of the field during the call, so both are held until the
    // end.
    const engine::Ref<MLCursorTextField> self(this);
    const engine::Ref<engine::TextFieldDelegate> delegate(getDelegate());
    if (!text || length <= 0 || (delegate && delegate->onTextFieldInsertText(this, text, length)))
        return;
    std::string typed(text, static_cast<size_t>(length));
    std::erase(typed, '\n');
    // Cuts what exceeds the limit: with 8 of 10 characters in the field, the first 2 typed are
    // kept. A lone line break is empty by now and changes nothing.
    typed.resize(engine::prefixLength(typed, m_maxLength - engine::countCharacters(m_input)));
    if (typed.empty())
        return;
    m_input += typed;
    showText();
}

bool MLCursorTextField::onTextFieldInsertText(engine::TextField*, const char* text, int length)
{
    if (!text || length <= 0)
        return true;
    const std::string typed(text, static_cast<size_t>(length));
    // The script is asked first, so it also hears of texts that the other checks refuse. A field
    // with some room left lets a long text through, and insertText cuts it.
    return engine::askScript(m_insertHandler, {typed, length, static_cast<int>(m_laidOut.size()) - 1}) ||
           CursorTextField::isRefused(typed) || engine::countCharacters(m_input) >= m_maxLength;
}

void MLCursorTextField::deleteBackward()
{
    if (m_input.empty())
        return;
    const engine::Ref<MLCursorTextField> self(this);
    // This copy shows later whether the delegate has deleted already. The field as its own
    // delegate does so and answers false; without the comparison a second character would go.
    const std::string before = m_input;
    const std::string deleted = before.substr(engine::lastCharacter(before));
    const engine::Ref<engine::TextFieldDelegate> delegate(getDelegate());
    const bool isHandled =
        delegate && delegate->onTextFieldDeleteBackward(this, deleted.c_str(), static_cast<int>(deleted.size()));
    // Another delegate may have left it to the field.
    if (!isHandled && m_input == before)
        onTextFieldDeleteBackward(this, deleted.c_str(), static_cast<int>(deleted.size()));
}

bool MLCursorTextField::onTextFieldDeleteBackward(engine::TextField*, const char*, int)
{
    m_input.resize(engine::lastCharacter(m_input));
    showText();
    return false;
}

// The keyboard

void MLCursorTextField::openIME()
{
    if (m_cursor)
        m_cursor->setVisible(true);
    openKeyboard();
}

void MLCursorTextField::closeIME()
{
    if (m_cursor)
        m_cursor->setVisible(false);
    closeKeyboard();
}

void MLCursorTextField::keyboardWillShow(const engine::KeyboardInfo& info)
{
    Rect place = getNodeToWorldTransform().apply(Rect({}, getDimensions()));
    place.origin.y -= adjusted(roomBelow);
    if (!isOnStage() || m_showHandler.getId() < 1 || !place.intersects(info.end))
        return;
    // A keyboard that grows covers the field again, after the script has moved it.
    const float overlap = info.end.maxY() - place.minY();
    // With the keyboard's top at 300 and the field's lower edge at 246, room included, the script
    // gets 54. If it moves the field up by that and the keyboard grows to 340, it gets 40 more,
    // and the sum of 94 is kept for keyboardWillHide.
    m_keyboardOverlap += overlap;
    m_showHandler.call(double{overlap});
}

void MLCursorTextField::keyboardWillHide(const engine::KeyboardInfo&)
{
    // Set to 0 before the call, so that hiding again without a new overlap reports nothing.
    const float overlap = std::exchange(m_keyboardOverlap, 0);
    if (overlap != 0)
        m_hideHandler.call(double{overlap});
}

void MLCursorTextField::keyboardDidHide(const engine::KeyboardInfo&)
{
    // The keyboard can also go without closeIME, and the cursor must then be hidden too.
    closeIME();
}

// Touches

Rect MLCursorTextField::getTextFieldRect() const
{
    return {{}, m_box};
}

bool MLCursorTextField::isInTextField(engine::Touch* touch)
{
    return getTextFieldRect().contains(convertTouchToNodeSpace(touch));
}

void MLCursorTextField::onEnter()
{
    TextField::onEnter();
    startTouches(this, false);
}

void MLCursorTextField::onExit()
{
    closeIME();
    stopTouches(this);
    TextField::onExit();
}

bool MLCursorTextField::ccTouchBegan(engine::Touch*, engine::Event*)
{
    // Touches outside the field are taken as well, since ccTouchEnded closes the keyboard for
    // them.
    return true;
}

void MLCursorTextField::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (isOnShow() && isInTextField(touch))
        openIME();
    else
        closeIME();
}

// Built during static initialisation. Scripts use the quoted names exactly as spelled, so a method
// that is renamed here must keep its string.
static const auto binding = engine::ScriptClass<MLCursorTextField, engine::TextField>("Game", "MLCursorTextField")
                                .function("textFieldWithPlaceHolder", &MLCursorTextField::textFieldWithPlaceHolder)
                                .method("setText", &MLCursorTextField::setText)
                                .method("getText", &MLCursorTextField::getText)
                                .method("setMaxBytes", &MLCursorTextField::setMaxBytes)
                                .method("addInsertTextScripteHandle", &MLCursorTextField::addInsertTextScripteHandle)
                                .method("getShowKeyBoardLuaHandle", &MLCursorTextField::getShowKeyBoardLuaHandle)
                                .method("setShowKeyBoardLuaHandle", &MLCursorTextField::setShowKeyBoardLuaHandle)
                                .method("getHideKeyBoradLuaHandle", &MLCursorTextField::getHideKeyBoradLuaHandle)
                                .method("setHideKeyBoradLuaHandle", &MLCursorTextField::setHideKeyBoradLuaHandle)
                                .method("openIME", &MLCursorTextField::openIME)
                                .method("closeIME", &MLCursorTextField::closeIME)
                                .method("setCursorColor", &MLCursorTextField::setCursorColor)
                                .method("getTextDimension", &MLCursorTextField::getTextDimension)
                                .method("getRestrictSize", &MLCursorTextField::getRestrictSize)
                                .method("getTextFieldRect", &MLCursorTextField::getTextFieldRect)
                                .method("isInTextField", &MLCursorTextField::isInTextField)
                                .method("updateCursorPos", &MLCursorTextField::updateCursorPos)
                                .method("setCursorPos", &MLCursorTextField::setCursorPos)
                                .method("getCursorPos", &MLCursorTextField::getCursorPos);
