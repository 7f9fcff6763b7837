#pragma once

#include "Engine/Input/TextInput.h"
#include "Engine/Text/Label.h"

namespace engine
{

class TextField;

/// Hears what happens to a text field before the field acts. True means dealt with: the field then does nothing itself.
class TextFieldDelegate
{
public:
    virtual ~TextFieldDelegate() = default;

    virtual bool onTextFieldAttachWithIME(TextField*) { return false; }
    virtual bool onTextFieldDetachWithIME(TextField*) { return false; }
    virtual bool onTextFieldInsertText(TextField*, const char* /*text*/, int /*length*/) { return false; }

    /// Gets the character that the field is about to drop.
    virtual bool onTextFieldDeleteBackward(TextField*, const char* /*deleted*/, int /*length*/) { return false; }
};

/// A label that the player types into. It has no cursor and takes no touches: owners open its keyboard.
class TextField : public Label, public TextInputDelegate
{
public:
    static TextField* create(const std::string& placeHolder, const std::string& font, float size);

    bool initWithString(const std::string& text, const std::string& font, float size, const Size& box = {},
                        HorizontalAlignment horizontal = HorizontalAlignment::Center,
                        VerticalAlignment vertical = VerticalAlignment::Top) override;

    /// The text typed or set; "" while the placeholder shows.
    const std::string& getString() const override { return m_text; }
    void setString(const std::string& text) override;

    /// Shown while the text is empty.
    const std::string& getPlaceHolder() const { return m_placeHolder; }
    void setPlaceHolder(const std::string& text);

    TextFieldDelegate* getDelegate() const { return m_delegate.get(); }
    void setDelegate(TextFieldDelegate* delegate) { m_delegate = delegate; }

    /// Characters of the text. Owners that lay their text out themselves keep their own count here.
    int getCharacterCount() const { return m_characterCount; }
    void setCharacterCount(int count) { m_characterCount = count; }

    /// The size that the field was made with, kept when the text is shrunk.
    float getOriFontSize() const { return m_oriFontSize; }
    void setOriFontSize(float size) { m_oriFontSize = size; }

    void insertText(const char* text, int length) override;
    void deleteBackward() override;

protected:
    bool canAttachKeyboard() override;
    bool canDetachKeyboard() override;

private:
    std::string m_text;
    std::string m_placeHolder;
    Weak<TextFieldDelegate> m_delegate;
    int m_characterCount = 0;
    float m_oriFontSize = 0; ///< points
};

}
