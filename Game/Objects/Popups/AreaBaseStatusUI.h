#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Base/Signal.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <string>

namespace engine
{
class Label;
class MenuItemSprite;
class Sprite;
}
class AreaBase;
class MenuItemLabelImage;
class NewFertilizeUI;

/// Which tools the status panel offers for its object.
enum FertilizeKind : int
{
    FertilizeKindNone = 0,
    FertilizeKindCrop = 1,
    FertilizeKindTree = 2,
    FertilizeKindWoodTree = 3
};

/// The panel above a busy object: its name, progress and time left, tools, and a button that ends the work at a price.
class AreaBaseStatusUI : public Zentik::CPanel, public QMAlertWindowDelegate, public engine::has_slots
{
public:
    /// Only AreaBase::showStatusUI() makes it, and calls createView().
    explicit AreaBaseStatusUI(AreaBase* object);
    ~AreaBaseStatusUI() override;
    void createView();
    /// The one on the farm that the player sees, or null.
    static AreaBaseStatusUI* getOpen();

    /// Null when nothing speeds the object up.
    engine::Node* getSpeedUpButton() const;
    /// Null for an object without any.
    NewFertilizeUI* getTools() const;
    /// The buttons of the tool chooser.
    void organicalFertilize();
    void superFertilize();
    void updateStatusUI(float = 0);
    float getStatusUIHeight() const;
    int getRemainingProcessTimeInPercentage();
    /// Goes on to the next crop or tree that grows.
    void openNextStatusUI();
    void openFertilizerStore();
    AreaBase* getAreaBase() const { return m_pAreaBase; }

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool respondToBackBtn() override;

    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    /// The price in OP, 0 while speed-ups are free for the player's level.
    int getSpeedupCount();
    void openOpStore();

protected:
    void lightningTapped(engine::Object* sender);
    /// A finger on the button darkens the bar too.
    void lightningSel(void* item);
    void lightningUnsel(void* item);

    void internetImageReady(const char* path, const char* name, const char* kind) override;
    engine::Node* getProgressView();
    engine::Node* getProgressViewForCollective();
    void initProgressViewNameLabel();
    void addCountToNewFertilizeUI();
    void addCollectItemIcon();

private:
    struct BarLook;

    void findFertilizeKind();
    /// Bar, fill and time left, below the name.
    void addBar(const BarLook& look);
    void addCaption(const char* key, int size, bool isTitle);
    void addGround();
    void addSpeedUpButton();
    std::string getSpeedUpCaption();
    void setBarColor(const engine::Color3B& color);
    void moveUp(engine::Node* node, float length);
    void showCollectIcon(engine::Sprite* icon);
    void showCount(engine::Node* place, int badgeTag, int labelTag, int count);
    void useTool(bool normal);
    void answerMissingTool(bool normal);
    void showStarDust();
    /// What a speed-up would finish; 0 for an object that it can't.
    int getSpeedUpProduct();

    engine::Ref<AreaBase> m_pAreaBase;
    FertilizeKind m_nFertilizeKind = FertilizeKindNone;
    int m_nNormalCount = 0; ///< tools that the player has
    int m_nSuperCount = 0;
    int m_nCollectItemId = 0; ///< whose icon is still to come
    engine::Weak<engine::Node> m_pProgressView;
    engine::Weak<engine::Label> m_pNameLabel;
    engine::Weak<engine::Label> m_pTimeLabel;
    engine::Weak<engine::MenuItemSprite> m_pProgressBar;
    engine::Weak<engine::Sprite> m_pBarLeft;
    engine::Weak<engine::Sprite> m_pBarMiddle;
    engine::Weak<engine::Sprite> m_pBarRight;
    engine::Weak<engine::Sprite> m_pCollectFrame;
    engine::Weak<NewFertilizeUI> m_pFertilizeUI;
    engine::Weak<MenuItemLabelImage> m_pSpeedUpItem;
};
