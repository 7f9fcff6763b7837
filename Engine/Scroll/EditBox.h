#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Input/TextInput.h"
#include "Engine/Menu/ControlButton.h"
#include "Engine/Script/ScriptHandler.h"
#include "Engine/Text/TextField.h"

#include <string>

namespace engine
{

class ColorLayer;
class EditBox;
class NineSliceSprite;

/// Hears what happens in an edit box.
class EditBoxDelegate
{
public:
    virtual ~EditBoxDelegate() = default;

    virtual void editBoxEditingDidBegin(EditBox*) {}
    virtual void editBoxEditingDidEnd(EditBox*) {}
    virtual void editBoxTextChanged(EditBox*, const std::string& /*text*/) {}
    virtual void editBoxReturn(EditBox*) {}
    virtual void returnKeyPressed(EditBox*) {}

    /// May rewrite what was typed before the box takes it.
    virtual void adjustText(EditBox*, std::string& /*text*/) {}
    virtual void editBoxBtnPressed(const char* /*name*/) {}
    virtual void keyboardHeightChanged(int /*height*/) {}
};

enum class ReturnKey
{
    Default,
    Done,
    Send,
    Search,
    Go
};

/// The field behind an edit box: its text, and what only the device's own text view knows.
class EditBoxField : public TextField
{
public:
    /// Android's keyboard has no such key.
    void setClearKeyShowed(int) {}
    void editBoxCall(const char* name, const char* value);
};

/// A frame with a text that the player edits after a tap on it.
class EditBox : public ControlButton, public TextInputDelegate
{
public:
    static EditBox* create(const Size& size, NineSliceSprite* background);

    EditBox();
    ~EditBox() override;

    virtual bool initWithSzAndBk(const Size& size, NineSliceSprite* background);

    const std::string& getText() const;
    void setText(const std::string& text);
    const std::string& getPlaceHolder() const;
    void setPlaceHolder(const std::string& text);

    const std::string& getFont() const { return m_textLook.font; }
    void setFont(const std::string& name);
    float getFontSize() const { return m_textLook.size; }
    void setFontSize(float size);
    const Color3B& getFontColor() const { return m_textLook.color; }
    void setFontColor(const Color3B& color);

    const std::string& getPlaceHolderFont() const { return m_placeHolderLook.font; }
    void setPlaceHolderFont(const std::string& name);
    float getPlaceHolderFontSize() const { return m_placeHolderLook.size; }
    void setPlaceHolderFontSize(float size);
    const Color3B& getPlaceHolderFontColor() const { return m_placeHolderLook.color; }
    void setPlaceHolderFontColor(const Color3B& color);

    /// Characters; 0 or less is no limit.
    int getMaxLength() const { return m_maxLength; }
    void setMaxLength(int characters);

    /// Else the text wraps, and Enter begins a new line in place of ending the editing.
    bool isSingleLine() const { return m_singleLine; }
    void setSingleLine(bool singleLine);

    /// Turns what is typed into capital letters.
    bool isAllCapitals() const { return m_allCapitals; }
    void setAllCapitals(bool allCapitals) { m_allCapitals = allCapitals; }
    ReturnKey getReturnKey() const { return m_returnKey; }
    void setReturnKey(ReturnKey key) { m_returnKey = key; }

    EditBoxDelegate* getDelegate() const { return m_delegate.get(); }
    void setDelegate(EditBoxDelegate* delegate) { m_delegate = delegate; }

    /// A script function that gets the name of each event and the box: "began", "changed", "return", "ended", or the
    /// name of a button beside the device's keyboard.
    int getScriptHandler() const { return m_scriptHandler.getId(); }
    void setScriptHandler(int handler) { m_scriptHandler.reset(handler); }

    void setClearBtnState(int state);
    void editBoxCall(const char* name, const char* value);

    /// The box's own answer to a tap: opens the keyboard.
    void onTapped(Object* sender, unsigned event);

    /// A button beside the device's keyboard.
    void buttonPressed(const std::string& name);

    void setContentSize(const Size& size) override;
    void setOpacity(uint8_t opacity) override;
    void onExit() override;

    void insertText(const char* text, int length) override;
    void deleteBackward() override;
    void keyboardDidShow(const KeyboardInfo& info) override;

protected:
    EditBoxField* getField() const { return m_field.get(); }
    void keyboardAttached() override;
    void keyboardDetached() override;

private:
    struct Look
    {
        std::string font;
        float size; ///< points
        Color3B color;
    };

    void edit(std::string text);
    void layOut();
    template <class F> void tell(F&& call);
    void runScript(const char* event);

    Ref<EditBoxField> m_field;
    Ref<ColorLayer> m_cursor;
    Look m_textLook = {"", 14, {255, 255, 255}};
    Look m_placeHolderLook = {"", 14, {160, 160, 160}};
    int m_maxLength = 0; ///< characters
    bool m_singleLine = true;
    bool m_allCapitals = false;
    ReturnKey m_returnKey = ReturnKey::Default;
    Weak<EditBoxDelegate> m_delegate;
    ScriptHandler m_scriptHandler;
};

}
