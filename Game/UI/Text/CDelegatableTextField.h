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
class CLuaTextFieldDelegate : public engine::Object, public CDelegatableTextFieldDelegate
{
public:
    /// The field that gets it keeps it alive.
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
                                                           float fontSize, int maxLength, bool useLuaDelegate, int,
                                                           bool keepCase);

    CDelegatableTextField();
    ~CDelegatableTextField() override;

    /// Not owned, other than one for scripts.
    void setTextDelegate(CDelegatableTextFieldDelegate* delegate);
    CDelegatableTextFieldDelegate* getHandlerRegister() const { return m_textDelegate.get(); }

    /// The last one goes back to its place.
    static void setFirstResponder(CDelegatableTextField* field);
    void showKeyboard();
    /// The field counts as in its place again, also while it is making room for the keyboard.
    void markUnadjusted()
    {
        stopAllActions();
        m_isAdjusted = false;
    }

    void updateCursorPos() override;
    engine::Sprite* getCursor() const { return m_cursor.get(); }
    /// 1 places the cursor of an empty text as if the text had no width.
    void setCursorPos(int mode) { m_cursorMode = mode; }
    /// From -99 on the cursor of an empty field stands in its middle.
    void setCursorOriginPosX(int x) { m_cursorOriginX = x; }

    /// Whether a tap opens the keyboard.
    void setTouchShowKeyboard(bool on) { m_opensKeyboardOnTap = on; }
    /// Kept for its callers; it has no effect.
    void setDisableTouchWhileInput(bool) {}
    /// Keeps the field inside its parent.
    void setAutoRestrainSize(bool on) { m_staysInParent = on; }
    /// Fits the font to the touch width.
    void setTextAutoFit(bool on) { m_fitsFont = on; }
    void setEnableKeyboardStateCheck(bool on) { m_watchesKeyboard = on; }
    /// The touch height follows the content.
    void setAutoFitTouchSize(bool on) { m_fitsTouchHeight = on; }

    bool onTextFieldInsertText(engine::TextField* field, const char* text, int length) override;
    bool onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length) override;
    void keyboardWillShow(const engine::KeyboardInfo& info) override;
    void keyboardWillHide(const engine::KeyboardInfo& info) override;

protected:
    void internalSetString(const std::string& text) override;
    void onTapped() override;
    virtual void restrainOverSize(const std::string& added);
    virtual void onTextAnimEnd();

private:
    int fittingFontSize(float largest) const;
    void goHome();

    static inline constinit CDelegatableTextField* m_spFirstResponder = nullptr;

    engine::Weak<CDelegatableTextFieldDelegate> m_textDelegate;
    engine::Ref<CLuaTextFieldDelegate> m_scriptDelegate;
    float m_homeY = 0; ///< where the field goes back when the keyboard hides
    int m_cursorOriginX = -100;
    int m_cursorMode = 1;
    bool m_isAdjusted = false; ///< moved up for the keyboard
    bool m_isKeyboardShown = false;
    bool m_opensKeyboardOnTap = true;
    bool m_staysInParent = true;
    bool m_fitsFont = false;
    bool m_watchesKeyboard = false;
    bool m_fitsTouchHeight = true;
};
