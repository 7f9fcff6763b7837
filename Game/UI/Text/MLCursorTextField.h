#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Text/TextField.h"

/// A text input of several lines. It breaks the lines itself and shrinks the font so that the text fits its box.
class MLCursorTextField : public engine::TextField, public engine::TouchDelegate, public engine::TextFieldDelegate
{
public:
    static MLCursorTextField* textFieldWithPlaceHolder(const char* placeHolder, const std::string& font, float fontSize,
                                                       const engine::Size& box, int touchPriority);

    MLCursorTextField();
    ~MLCursorTextField() override;

    void setText(const std::string& text);
    /// Without the breaks of the layout.
    std::string getText();
    /// Counts characters, whatever its name says. Without it nothing can be typed.
    void setMaxBytes(unsigned characters);

    /// Script functions: one that may refuse a text, and two that get the way by which the keyboard covers the field.
    void addInsertTextScripteHandle(int handler);
    virtual int getShowKeyBoardLuaHandle() const;
    virtual void setShowKeyBoardLuaHandle(int handler);
    virtual int getHideKeyBoradLuaHandle() const;
    virtual void setHideKeyBoradLuaHandle(int handler);

    void openIME();
    void closeIME();
    void setCursorColor(const engine::Color3B& color);

    engine::Size getTextDimension(const std::string& text);
    /// The box without the room for the cursor.
    engine::Size getRestrictSize() const;
    engine::Rect getTextFieldRect() const;
    bool isInTextField(engine::Touch* touch);

    virtual void updateCursorPos();
    /// Puts the cursor to the character at a point. Answers its byte, or -1.
    virtual int setCursorPos(float x, float y);
    virtual engine::Point getCursorPos(int index);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void insertText(const char* text, int length) override;
    void deleteBackward() override;
    bool onTextFieldAttachWithIME(engine::TextField* field) override;
    bool onTextFieldDetachWithIME(engine::TextField* field) override;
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
    void callLuaHandle(int handler, float value);
};
