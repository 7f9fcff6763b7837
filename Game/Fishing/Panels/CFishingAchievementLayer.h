#pragma once

#include "Engine/Layout/LayoutBinding.h"
#include "Game/Fishing/Panels/CFishingAchievementCell.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <array>
#include <string>

namespace engine
{
class Array;
struct Point;
class Sprite;
}
class CPageIndicator;

/// The fishing book with every species, turned page by page. Four species stand on a spread.
class CFishingAchievementLayer : public CBaseLayer, public engine::MemberAssigner, public engine::SelectorResolver
{
public:
    /// Opens on the fish just caught, if asked.
    static CFishingAchievementLayer* create(bool caughtFish);

    CFishingAchievementLayer();
    ~CFishingAchievementLayer() override;

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    bool respondToBackBtn() override;
    using CBaseLayer::init;
    virtual bool init(bool caughtFish);
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }

    /// One of the seven kinds, from 0.
    void selectType(int kind);
    void selectCaughtFish();
    void turnPages(bool back);
    void flipPageAnimation(bool forward);
    void updateCells(bool animate);
    void updateIndicators();
    void updateIndicator();
    /// -1 marks none.
    void updateFishTypeBtn(int kind);
    void clearAllCells();
    void menuCallback(engine::Object* sender);

    /// "1.250 lbs"
    static std::string getWeightText(float weight);

private:
    enum Page : int
    {
        PageLeft = 0,
        PageRight = 1
    };

    // Building

    void loadSheets();
    bool addCells();
    void addHelpButton();
    void addKindImages();
    void addIndicator();
    void addTips();
    void addFlipSprite();

    void showHelp();
    void onHelpClosed(engine::Object* = nullptr);
    void showFish(const std::string& kind);
    int getLastPage() const;
    void updatePage(Page page, bool animate);
    void endFlip();
    void stopFlip();

    // A finger on the book

    void testCards(engine::Touch* touch);
    void showHookTip(engine::Touch* touch);
    void setTipPanelContent();
    void showTipPanel(float = 0);
    void hideTipPanel();
    void letGo();

    LayoutMembers m_nodes{"Menu",         "BtnClose",     "BtnFishKind1", "BtnFishKind2", "BtnFishKind3",
                          "BtnFishKind4", "BtnFishKind5", "BtnFishKind6", "BtnFishKind7", "FishInfo1",
                          "FishInfo2",    "FishInfo3",    "FishInfo4",    "LeftBook",     "RightBook"};
    std::array<engine::Weak<CFishingAchievementCell>, 4> m_cells;
    std::array<engine::Weak<engine::Sprite>, 3> m_tips; ///< what the next star of each record needs
    engine::Weak<CPageIndicator> m_indicator;
    engine::Weak<engine::Sprite> m_flipSprite;
    engine::Ref<engine::Array> m_fish; ///< CFishConfig of the kind
    int m_page = 0;
    Page m_pendingPage = PageLeft; ///< shows its fish when the leaf has turned
    bool m_isFlipping = false;

    engine::Weak<engine::Touch> m_touch;
    engine::Weak<CFishingAchievementCell> m_pressedCell;
    engine::Point m_touchStart;
    float m_lastMove = 0; ///< to the side, since the finger came down
    bool m_beganOnLeft = false;
    bool m_isTipShown = false; ///< then the touch turns no page
};
