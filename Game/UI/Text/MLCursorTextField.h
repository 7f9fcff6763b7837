#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Script/ScriptHandler.h"
#include "Engine/Text/TextField.h"

/// A text input of several lines. It breaks the lines itself and shrinks the font so that the text fits its box.
class MLCursorTextField : public engine::TextField, public engine::TouchDelegate, public engine::TextFieldDelegate
{
public:
    static MLCursorTextField* textFieldWithPlaceHolder(const char* placeHolder, const std::string& font, float fontSize,
                                                       const engine::Size& box, int);

    MLCursorTextField();
    ~MLCursorTextField() override;

    void setText(const std::string& text);
    /// Without the breaks of the layout.
    std::string getText() const { return m_input; }
    /// Counts characters, whatever its name says. Without it nothing can be typed.
    void setMaxBytes(unsigned characters) { m_maxLength = static_cast<int>(characters); }

    /// Script functions: one that may refuse a text, and two that get the way by which the keyboard covers the field.
    void addInsertTextScripteHandle(int handler) { m_insertHandler.reset(handler); }
    virtual int getShowKeyBoardLuaHandle() const { return m_showHandler.getId(); }
    virtual void setShowKeyBoardLuaHandle(int handler) { m_showHandler.reset(handler); }
    virtual int getHideKeyBoradLuaHandle() const { return m_hideHandler.getId(); }
    virtual void setHideKeyBoradLuaHandle(int handler) { m_hideHandler.reset(handler); }

    void openIME();
    void closeIME();
    void setCursorColor(const engine::Color3B& color);

    engine::Size getTextDimension(const std::string& text);
    /// The box without the room for the cursor.
    engine::Size getRestrictSize() const;
    engine::Rect getTextFieldRect() const;
    bool isInTextField(engine::Touch* touch);

    /// Puts the cursor behind the text.
    virtual void updateCursorPos();
    /// Puts the cursor behind the character at a point of the box. Answers the character's last byte in the text as it
    /// is laid out, or -1.
    virtual int setCursorPos(float x, float y);
    /// Where the cursor stands behind such a byte.
    virtual engine::Point getCursorPos(int index);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void insertText(const char* text, int length) override;
    void deleteBackward() override;
    /// True refuses the text.
    bool onTextFieldInsertText(engine::TextField* field, const char* text, int length) override;
    bool onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length) override;
    void keyboardWillShow(const engine::KeyboardInfo& info) override;
    void keyboardWillHide(const engine::KeyboardInfo& info) override;
    void keyboardDidHide(const engine::KeyboardInfo& info) override;

protected:
    void initCursorSprite();
    void updateLineHeight();
    /// Breaks the text into lines that fit the box, at a size that may have to shrink.
    void layoutText(std::string& text, const engine::Size& box, const std::string& font, float& fontSize);

private:
    bool setUp(const char* placeHolder, const std::string& font, float fontSize, const engine::Size& box);
    void showText();
    float getLineY(int line) const;

    std::string m_input;   ///< as typed
    std::string m_laidOut; ///< the same with the breaks of its lines
    engine::Size m_box;
    float m_baseFontSize = 0;
    float m_lineHeight = 0;
    int m_maxLength = 0; ///< characters
    engine::Weak<engine::Sprite> m_cursor;
    engine::ScriptHandler m_insertHandler;
    engine::ScriptHandler m_showHandler;
    engine::ScriptHandler m_hideHandler;
    float m_keyboardOverlap = 0; ///< what the script was told in all
};
