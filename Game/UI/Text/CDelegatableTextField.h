#pragma once

#include "Engine/Script/ScriptHandler.h"
#include "Game/UI/Text/CursorTextField.h"

class CDelegatableTextField;

/// Hears typing and keyboard of a text input.
class CDelegatableTextFieldDelegate
{
public:
    virtual ~CDelegatableTextFieldDelegate() = default;

    /// True keeps the text out.
    virtual bool onPreInsertText(CDelegatableTextField*, const char* /*text*/, int /*length*/) { return false; }
    virtual void onTextChanged(CDelegatableTextField*, const char* /*added*/, int /*length*/) {}
    virtual void onIMEClosed(CDelegatableTextField*, bool /*textIsEmpty*/, bool /*byEnter*/) {}
    /// False keeps the field where it is, under the keyboard.
    virtual bool onAdjustTextField(CDelegatableTextField*, float /*overlap*/, float /*keyboardTop*/, float /*seconds*/)
    {
        return true;
    }
    virtual void onKeyboardHidden(CDelegatableTextField*) {}
    virtual void onKeyboardShowed(CDelegatableTextField*) {}
    virtual void onTextFieldMoveEnd(CDelegatableTextField*) {}
    virtual void onTouchShowKeyboard(CDelegatableTextField*) {}
};

/// Passes all of it to script functions; 0 is none.
class CLuaTextFieldDelegate : public CDelegatableTextFieldDelegate
{
public:
    /// The field that gets it deletes it.
    static CLuaTextFieldDelegate* create();

    void setPreInsertTextHandler(int handler) { m_preInsertText.reset(handler); }
    void setTextChangeHandler(int handler) { m_textChange.reset(handler); }
    void setIMECloseHandler(int handler) { m_imeClose.reset(handler); }
    void setAdjustTextFieldHandler(int handler) { m_adjustTextField.reset(handler); }
    void setKeybaordShowedHandler(int handler) { m_keyboardShowed.reset(handler); }
    void setKeybaordHiddenHandler(int handler) { m_keyboardHidden.reset(handler); }
    void setTextFieldMoveEndHandler(int handler) { m_moveEnd.reset(handler); }
    void setTouchShowKeyboardHandler(int handler) { m_touchShowKeyboard.reset(handler); }

    bool onPreInsertText(CDelegatableTextField* field, const char* text, int length) override;
    void onTextChanged(CDelegatableTextField* field, const char* added, int length) override;
    void onIMEClosed(CDelegatableTextField* field, bool textIsEmpty, bool byEnter) override;
    bool onAdjustTextField(CDelegatableTextField* field, float overlap, float keyboardTop, float seconds) override;
    void onKeyboardHidden(CDelegatableTextField* field) override;
    void onKeyboardShowed(CDelegatableTextField* field) override;
    void onTextFieldMoveEnd(CDelegatableTextField* field) override;
    void onTouchShowKeyboard(CDelegatableTextField* field) override;

private:
    engine::ScriptHandler m_preInsertText;
    engine::ScriptHandler m_textChange;
    engine::ScriptHandler m_imeClose;
    engine::ScriptHandler m_adjustTextField;
    engine::ScriptHandler m_keyboardShowed;
    engine::ScriptHandler m_keyboardHidden;
    engine::ScriptHandler m_moveEnd;
    engine::ScriptHandler m_touchShowKeyboard;
};

/// A text input that tells its delegate of everything and makes room for the keyboard. Of all such fields only the
/// first responder, the last one that opened its keyboard, moves.
class CDelegatableTextField : public CursorTextField
{
public:
    static CDelegatableTextField* textFieldWithPlaceHolder(const char* placeHolder, const engine::Size& size,
                                                           int horizontalAlignment, const std::string& font,
                                                           float fontSize, int maxLength, bool useLuaDelegate,
                                                           int touchPriority, bool keepCase);

    CDelegatableTextField();
    ~CDelegatableTextField() override;

    /// Not owned, other than one for scripts that the field made itself.
    void setTextDelegate(CDelegatableTextFieldDelegate* delegate);
    CDelegatableTextFieldDelegate* getHandlerRegister() const;

    static void setFirstResponder(CDelegatableTextField* field);
    void showKeyboard();
    /// The field counts as in its place again.
    void markUnadjusted();

    /// What the label shows.
    const std::string& getString() const override;
    engine::Sprite* getCursor() const;
    /// 1 places the cursor of an empty text as if the text had no width.
    void setCursorPos(int mode);
    /// From -99 on the cursor of an empty field stands in its middle.
    void setCursorOriginPosX(int x);

    void setTouchShowKeyboard(bool on);
    void setDisableTouchWhileInput(bool on);
    /// Keeps the field inside its parent.
    void setAutoRestrainSize(bool on);
    /// Fits the font to the touch width.
    void setTextAutoFit(bool on);
    void setEnableKeyboardStateCheck(bool on);
    /// The touch height follows the content.
    void setAutoFitTouchSize(bool on);

    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool onTextFieldAttachWithIME(engine::TextField* field) override;
    bool onTextFieldDetachWithIME(engine::TextField* field) override;
    bool onTextFieldInsertText(engine::TextField* field, const char* text, int length) override;
    bool onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length) override;
    void keyboardWillShow(const engine::KeyboardInfo& info) override;
    void keyboardDidShow(const engine::KeyboardInfo& info) override;
    void keyboardWillHide(const engine::KeyboardInfo& info) override;
    void keyboardDidHide(const engine::KeyboardInfo& info) override;

protected:
    void internalSetString(const std::string& text) override;
    void updateCursorPos() override;
    virtual void restrainOverSize(const std::string& added);
    virtual void onTextAnimEnd();

private:
    static inline constinit CDelegatableTextField* m_spFirstResponder = nullptr;
};
