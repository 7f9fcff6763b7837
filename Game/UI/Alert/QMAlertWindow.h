#pragma once

#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/IconData.h"

namespace engine
{
class Label;
class MenuItem;
class MenuItemSprite;
enum class HorizontalAlignment;
}

class IconNode;
class PlayerData;

/// What a player presses in an alert, as its delegate hears it.
enum AlertButton : int
{
    AlertButtonOk = 0,    ///< the single button
    AlertButtonClose = 1, ///< and what stands for it: the back key, or a touch beside the panel
    AlertButtonLeft = 2,  ///< of two buttons
    AlertButtonRight = 3
};

/// The game's message box: a text, one or two buttons and an optional close button over the dimmed screen. A message
/// that is always about the same begins with its picture: "\x1b[icon=barn.png]Your barn is full." Others begin with a
/// player's name, and no player can type that character.
class QMAlertWindow : public CBaseLayer
{
public:
    /// Builds the standard alert and puts it over the running scene, which owns it.
    static QMAlertWindow* Show(int tag, const char* message, QMAlertWindowDelegate* delegate, const char* caption1,
                               const char* caption2 = nullptr, const char* caption3 = nullptr, bool blueFirst = false,
                               bool queued = false);

    /// The standard alert, not shown yet. The first caption is that of the single or left button, the third that of the
    /// right one; without it there is one button. Any second caption asks for the close button, and is never seen.
    /// A queued window leaves through the popup queue.
    static QMAlertWindow* create(const char* message, QMAlertWindowDelegate* delegate, const char* caption1,
                                 const char* caption2 = nullptr, const char* caption3 = nullptr, bool blueFirst = false,
                                 bool queued = false);
    QMAlertWindow(const char* message, QMAlertWindowDelegate* delegate, const char* caption1, const char* caption2,
                  const char* caption3, bool blueFirst, bool queued);
    /// The panel that says that coins are short: 2 sells goods, 3 buys coins.
    explicit QMAlertWindow(QMAlertWindowDelegate* delegate);
    ~QMAlertWindow() override;

    /// The alert that the warehouse for decorations is full. Null when it can't be built.
    static QMAlertWindow* createDecWarehouseFullAlert(QMAlertWindowDelegate* delegate, bool twoTabs);

    /// A delegate that is an Object is retained.
    void setDelegate(QMAlertWindowDelegate* delegate);
    /// True makes the window forget its delegate, for owners that go before it.
    void setIsDelegateReleased(bool released);

    /// A second text under the message.
    void addExtraMsg(const char* text, bool singleLine);
    /// What the text is about, in place of the face of who asks. The id is an item's.
    void showIcon(IconType type, int id = 0);
    void showFace(PlayerData* player);
    void setCanCloseByTouchingEmptyArea(bool can);
    /// Asks the buttons before everything that is drawn, and the mask just after them.
    void setButtonHigestTouchOrder(int order);
    engine::MenuItem* getOkButton() const;

    /// No effect, whatever is set.
    void setIsNeedAdjustPriority(bool) {}

    void onEnter() override;
    void onExit() override;
    void cleanup() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool respondToBackBtn() override;
    bool canRespondToBackBtnNow() override;

protected:
    QMAlertWindow();

    void onMenuPressed(engine::Object* sender);
    /// Tells the delegate and closes the window.
    void clickedButtonAtAtIndex(int index);

private:
    bool initPanel(const char* layout);
    bool initDecWarehouseFull(bool twoTabs);
    /// A new one in the frame. Null when the layout has none.
    IconNode* makeIcon();
    void addMessage(const char* message, const CFontManager::fontConfig& font, engine::HorizontalAlignment alignment);
    /// Null when the layout lacks it.
    engine::MenuItemSprite* getItem(int tag) const;
    void hideOkButton();
    void showCloseButton();
    void addButtons(const char* caption1, const char* caption2, const char* caption3, bool blueFirst);
    /// What the back key and a touch beside the panel stand for; -1 for nothing.
    int getLeavingIndex() const;

    engine::Ref<QMAlertWindowDelegate> m_delegate;
    bool m_isQueued = false;
    bool m_closesByTouchBeside = false;
    engine::Weak<engine::Label> m_message;
    engine::Weak<engine::MenuItem> m_okButton;
    engine::Weak<engine::MenuItem> m_closeButton;
};
