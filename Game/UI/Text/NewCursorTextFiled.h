#pragma once

#include "Game/UI/Text/CursorTextField.h"

/// The text input of naming dialogs: cuts what is too long, and asks another delegate before it takes a text.
class NewCursorTextFiled : public CursorTextField
{
public:
    static NewCursorTextFiled* textFieldWithPlaceHolder(const char* placeHolder, const engine::Size& touchSize,
                                                        const std::string& font, float fontSize, int maxLength, int,
                                                        bool keepCase);

    NewCursorTextFiled();

    /// Its answer true lets an insertion through. Not owned.
    void setExtraDelegate(engine::TextFieldDelegate* delegate) { m_extraDelegate = delegate; }

    bool onTextFieldInsertText(engine::TextField* field, const char* text, int length) override;
    bool onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length) override;

private:
    engine::Weak<engine::TextFieldDelegate> m_extraDelegate;
};
