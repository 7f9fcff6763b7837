#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <string>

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

    /// The buttons of the tool chooser.
    void organicalFertilize();
    void superFertilize();
    void updateStatusUI(float = 0);
    float getStatusUIHeight() const;
    int getRemainingProcessTimeInPercentage();
    /// Goes on to the next crop or tree that grows.
    void openNextStatusUI();
    void openFertilizerStore();
    FertilizeKind getFertilizeKind() const { return m_nFertilizeKind; }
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
    void lightningSel(engine::Object* item);
    void lightningUnsel(engine::Object* item);

    void internetImageReady(const char* path, const char* name, const char* kind) override;
    engine::Node* getProgressView();
    engine::Node* getProgressViewForCollective();
    void initProgressViewNameLabel();
    void updateTimeStroke();
    void addCountToNewFertilizeUI();
    void addCollectItemIcon();

private:
    engine::Ref<AreaBase> m_pAreaBase;
    FertilizeKind m_nFertilizeKind = FertilizeKindNone;
    engine::Weak<NewFertilizeUI> m_pFertilizeUI;
    engine::Weak<MenuItemLabelImage> m_pSpeedUpItem;
};
