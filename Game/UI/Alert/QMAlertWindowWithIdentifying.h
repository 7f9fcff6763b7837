#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Text/TextField.h"
#include "Game/UI/Panel/CBaseLayer.h"

class CursorTextField;
class QMAlertWindowDelegate;

namespace engine
{
class Label;
class MenuItemSprite;
class NineSliceSprite;
}

/// An alert whose button waits until the player has typed a word. Its delegate gets no window with the answer.
class QMAlertWindowWithIdentifying : public CBaseLayer,
                                     public engine::TextFieldDelegate,
                                     public engine::AnimationDelegate
{
public:
    /// Puts it over the running scene. The second caption has no effect.
    static void Show(int tag, const char* message, QMAlertWindowDelegate* delegate, const char* caption,
                     const char* secondCaption, const char* word);
    static QMAlertWindowWithIdentifying* create(const char* message, QMAlertWindowDelegate* delegate,
                                                const char* caption, const char* secondCaption, const char* word);

    QMAlertWindowWithIdentifying();
    ~QMAlertWindowWithIdentifying() override;
    using CBaseLayer::init;
    bool init(const char* message, QMAlertWindowDelegate* delegate, const char* caption, const char* secondCaption,
              const char* word);

    void setOkButtonEnabled(bool enabled);
    /// The button waits for a text that contains the word, in any case.
    void onTextChanged(const char* text);
    void removeTextField();
    /// Makes the input's background anew, one that can be stretched.
    engine::NineSliceSprite* getIMEBKG();

    void onEnter() override;
    void onExit() override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;

    bool onTextFieldAttachWithIME(engine::TextField* field) override;
    bool onTextFieldDetachWithIME(engine::TextField* field) override;
    bool onTextFieldInsertText(engine::TextField* field, const char* text, int length) override;
    bool onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length) override;

protected:
    void onMenuPressed(engine::Object* sender);

private:
    engine::Size addBackground();
    engine::Label* addMessage(const char* message, const engine::Size& size);
    bool addMenu(const char* caption, const engine::Size& size);
    /// Keeps the message and the button apart.
    void fitMessage(engine::Label* message, const engine::Size& size);
    bool addTextField(const engine::Size& size);
    void answer(int index);
    void movePanel(float heightPart);

    std::string m_word; ///< in lower case
    engine::Weak<QMAlertWindowDelegate> m_delegate;
    engine::Weak<CursorTextField> m_textField;
    engine::Weak<engine::MenuItemSprite> m_okButton;
    engine::Ref<engine::AnimationManager> m_characterManager;
    float m_okShift = 0; ///< how far the button was moved down for a long message
};
