#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Text/TextField.h"
#include "Game/UI/Text/CFontManager.h"

/// A text input of one line with its own cursor. It opens the keyboard at a tap, and can hide, limit and cut what is
/// typed. It keeps the text itself; the label shows what is derived from it.
class CursorTextField : public engine::TextField, public engine::TextFieldDelegate, public engine::TouchDelegate
{
public:
    /// The limit counts characters: 0 lets nothing in, a negative one everything. Without `keepCase` the field shows
    /// capital letters.
    static CursorTextField* textFieldWithPlaceHolder(const char* placeHolder, const engine::Size& touchSize,
                                                     const std::string& font, float fontSize, int maxLength, int,
                                                     bool keepCase);
    /// A field for a search word in the middle of a panel's search box, in capital letters. It belongs to the box.
    static CursorTextField* addSearchField(engine::Node* box, const CFontManager::fontConfig& font);

    CursorTextField();
    ~CursorTextField() override;

    /// What the configuration keeps out of all text inputs.
    static bool isRefused(const std::string& text);

    virtual void setText(const std::string& text);
    /// The text as typed.
    std::string getInput() const;

    void openIME();
    void closeIME(float = 0);
    bool isIMEShowing() const;

    void setisPassword(bool password);
    bool getisPassword() const;

    /// Marks the default text: the first key replaces it.
    void selectText();
    void unselectText();

    /// The text must fit this width at the field's font size. 0 or less is no limit.
    void setStringRestrainSize(const engine::Size& size);
    /// What is too long is cut instead of refused.
    virtual bool getCutIfToolong() const;
    virtual void setCutIfToolong(bool cut);

    void setTouchSize(const engine::Size& size);
    engine::Size getTouchSize() const;
    /// Takes touches on the parent in place of the field.
    void setMeasureParentSize(bool measure);
    bool isInTextField(engine::Touch* touch);
    /// The content around its centre.
    engine::Rect getRect() const;

    /// Scales a text that is wider than the field, and puts the cursor behind it. For owners who change the font size.
    virtual void updateCursorPos();
    /// Shrinks a text that is wider, and lets it grow again as it gets shorter, up to the full font size.
    void fitText(float width, int fullSize);
    void setCursorColor(const engine::Color3B& color);
    void showOrHideCursor(bool shown);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

    /// False for a full field. One that cuts takes everything.
    bool couldInsertLen(int bytes) override;
    bool onTextFieldAttachWithIME(engine::TextField* field) override;
    bool onTextFieldDetachWithIME(engine::TextField* field) override;
    bool onTextFieldInsertText(engine::TextField* field, const char* text, int length) override;
    bool onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length) override;

protected:
    /// Shows a text: as dots, in capital letters, or as it is.
    virtual void internalSetString(const std::string& text);
    void initCursorSprite(float height);
    void startBlinking();
    /// A tap inside the field opens the keyboard.
    virtual void onTapped();
    using engine::TextField::setPositionX;
    void setPositionX(engine::Sprite* sprite, float x);
    bool setUp(const char* placeHolder, const engine::Size& touchSize, const std::string& font, float fontSize,
               int maxLength, bool keepCase);

    engine::Weak<engine::Sprite> m_cursor;

private:
    bool fitsWidth(const std::string& text) const;
    /// The selected default text goes with the first key.
    bool replacesDefault();

    std::string m_input;        ///< as typed
    engine::Point m_touchStart; ///< in the world
    engine::Size m_touchSize;
    float m_restrainWidth = -1;
    int m_maxLength = 0; ///< characters
    bool m_keepCase = true;
    bool m_isPassword = false;
    bool m_isSelected = false;
    bool m_clearsSelectionOnTap = true;
    bool m_measuresParent = false;
    bool m_isIMEShowing = false;
    bool m_cutsLongText = false;
};
