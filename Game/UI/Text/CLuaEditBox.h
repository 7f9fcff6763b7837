/*
 * Joins an engine edit box to script functions, one for each kind of event. The box owns its
 * delegate, and the delegate points back weakly, so neither keeps the other alive in a circle.
 * Scripts set their handlers on the delegate that getLuaDelegate returns. Two checks lie between a
 * keyboard event and its script: getListener asks whether this box was tapped, and isOwn whether
 * the event is from the delegate's box. Editing events pass through the second alone.
 */
#pragma once

#include "Engine/Script/ScriptHandler.h"
#include "Engine/Scroll/EditBox.h"

#include <memory>

class CLuaEditBox;

/// Passes the keyboard events of one edit box to script functions; 0 is none.
class CLuaEditBoxDelegate : public engine::EditBoxDelegate
{
public:
    void setKeyboardWillShowHandler(int handler) { m_keyboardWillShow.reset(handler); }
    void setKeyboardDidShowHandler(int handler) { m_keyboardDidShow.reset(handler); }
    void setKeyboardWillHideHandler(int handler) { m_keyboardWillHide.reset(handler); }
    void setKeyboardDidHideHandler(int handler) { m_keyboardDidHide.reset(handler); }
    void setKeyboardFrameHeightChangedHandler(int handler) { m_frameHeightChanged.reset(handler); }
    void setEditingDidBeginHandler(int handler) { m_editingDidBegin.reset(handler); }
    void setEditingDidEndHandler(int handler) { m_editingDidEnd.reset(handler); }
    // Whatever the name says, no platform is checked here. The function gets the text, and a
    // string it returns takes the text's place.
    void setAdjustAndroidTextHandler(int handler) { m_adjustText.reset(handler); }
    /// The box whose events count.
    void setEditBox(engine::EditBox* box) { m_editBox = box; }

    // The script functions for these four events get no arguments. Where the keyboard lies is told
    // separately, by onKeyboardFrameHeightChanged.
    virtual void onKeyboardWillShow(engine::EditBox* box, const engine::KeyboardInfo& info);
    virtual void onKeyboardDidShow(engine::EditBox* box, const engine::KeyboardInfo& info);
    virtual void onKeyboardWillHide(engine::EditBox* box, const engine::KeyboardInfo& info);
    virtual void onKeyboardDidHide(engine::EditBox* box, const engine::KeyboardInfo& info);
    virtual bool onKeyboardFrameHeightChanged(engine::EditBox* box, float y, float height, float seconds);

    void editBoxEditingDidBegin(engine::EditBox* box) override;
    void editBoxEditingDidEnd(engine::EditBox* box) override;
    void adjustText(engine::EditBox* box, std::string& text) override;
    void keyboardHeightChanged(int height) override;

private:
    // The test for null matters when m_editBox is empty: two null pointers would otherwise count
    // as a match.
    bool isOwn(const engine::EditBox* box) const { return box && box == m_editBox.get(); }

    engine::ScriptHandler m_keyboardWillShow;
    engine::ScriptHandler m_keyboardDidShow;
    engine::ScriptHandler m_keyboardWillHide;
    engine::ScriptHandler m_keyboardDidHide;
    engine::ScriptHandler m_frameHeightChanged;
    engine::ScriptHandler m_editingDidBegin;
    engine::ScriptHandler m_editingDidEnd;
    engine::ScriptHandler m_adjustText;
    // Weak, because the box owns this delegate; a strong reference would keep both alive for good.
    engine::Weak<engine::EditBox> m_editBox;
};

/// The edit box of panels written in scripts. It opens the keyboard only when a tap ends on it.
class CLuaEditBox : public engine::EditBox
{
public:
    static CLuaEditBox* create(const engine::Size& size, engine::NineSliceSprite* normal,
                               engine::NineSliceSprite* pressed = nullptr, engine::NineSliceSprite* disabled = nullptr);

    CLuaEditBox();
    ~CLuaEditBox() override;
    bool initWithSzAndBk(const engine::Size& size, engine::NineSliceSprite* background) override;

    void touchAction(engine::Object* sender, unsigned event);
    /// Made at the first call; the box owns it.
    CLuaEditBoxDelegate* getLuaDelegate();
    void setShowClearBtn(int mode);

    // The four overrides do not call the versions in EditBox.
    void keyboardWillShow(const engine::KeyboardInfo& info) override;
    void keyboardDidShow(const engine::KeyboardInfo& info) override;
    void keyboardWillHide(const engine::KeyboardInfo& info) override;
    void keyboardDidHide(const engine::KeyboardInfo& info) override;

private:
    /// The one that hears of the keyboard: after a tap on this box alone.
    CLuaEditBoxDelegate* getListener() const { return m_isTouched ? m_luaDelegate.get() : nullptr; }

    std::unique_ptr<CLuaEditBoxDelegate> m_luaDelegate;
    // Set when a tap ends on the box. Cleared when the finger is lifted outside, when another box
    // of this class takes over the keyboard, and when the keyboard has gone.
    bool m_isTouched = false;
};
