#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Game/Objects/QMMenuForMapObject.h"

#include <string>
#include <vector>

namespace engine
{
class Label;
class MenuItemSprite;
class Sprite;
}
class RareSeedsPlant;

/// The menu of the care sign, which remembers where it was tapped.
class MenuExForClickPos : public QMMenuForMapObject
{
public:
    static MenuExForClickPos* createWithArray(engine::Array* items);

    const engine::Point& getClickPos() const { return m_clickPos; }
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    engine::Point m_clickPos;
};

/// The sign over a rare plant that needs care, and the panel behind it. On a friend's farm it is the help button.
class RareSeedsTakeCareUI : public engine::Node, public engine::has_slots, public engine::TouchDelegate
{
public:
    static constexpr int potTag = 1036; ///< of the pot that waters, on the open panel

    /// Help that a friend has left on the plant.
    struct MiyouHelpInfo
    {
        std::string m_uid;
        int m_time = 0;
    };

    explicit RareSeedsTakeCareUI(RareSeedsPlant* plant);
    ~RareSeedsTakeCareUI() override;
    bool init() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

    RareSeedsPlant* getRareSeedsPlant() const { return m_plant; }
    /// It lies in the HUD, where the player waters.
    bool isOpen() const;
    /// On the pot of the open panel.
    bool isClicked(const engine::Point& point);
    bool isClickedAll(const engine::Point& point);
    /// The map's touches: 0 when one begins on the pot, else -1, and the panel closes.
    int onTouchBegan(engine::Touch* touch);
    void onTouchMove() { m_isTouchMoved = true; }
    int onTouchEnd(const engine::Point& point);

    /// Opens the panel, or sends the request for help.
    void clickSmallPanel();
    void menuItemClicked(engine::Object* sender);
    void showSamllPanel(bool animated);
    void showSamllPanelNext();
    void showBigOver();

    void respondForSelf();
    void slideTakeCarePlant();
    void useNeighbor(bool sendEach, int count);
    /// False when the player has too little: then nothing is spent.
    bool useFluidByCount(int count);
    void useFluidByCountBackEnd(int count);
    void useFluidNeededAndUpstage();
    /// Moves the plant on when it has all the fluid that it needs.
    bool upstage();

    void respondForNeighborSucceed(int objectId);
    void respondForNeighborFailed(int objectId, const std::string& error);
    void addExpForHelpingNeighbor();
    void removeThisNeighborUI();
    void removeThisNode(engine::Node* node);

protected:
    void getHelpInfo();
    void initSmallBack();
    void addForSmallBack();
    void updateSmallBack();
    void initPanelBack();
    void addForBiggerBack();
    void setBigPanelScale();
    void updateNeighborIcon();
    void updateFluidCount(int = 0);
    void addNameAndNumLabel();
    void updateFluidCountLabel();

private:
    void leaveTouches();
    void requestHelp();
    void endHelp();
    int getFluidLeftToGive() const;
    void refreshFluid();
    void tellLackOfFluid();
    void floatText(const std::string& text, bool rewards = true);
    engine::Node* createPotIcon(float height) const;
    engine::Label* addInfo(const std::string& text, const engine::Size& box, const engine::Point& position,
                           bool centered);
    std::string getProgressText() const;

    engine::Weak<RareSeedsPlant> m_plant;
    const bool m_isNeighborUI;              ///< the help button on a friend's farm
    int m_fluidGiven = 0;                   ///< to this stage, with the helps
    std::vector<MiyouHelpInfo> m_helpInfos; ///< the oldest first
    bool m_isTouchMoved = false;
    bool m_isHelpRequested = false;
    bool m_isOpening = true;
    int m_upStagedTo = 0; ///< the stage that it has asked the plant to reach
    engine::Weak<engine::Sprite> m_smallBack;
    engine::Weak<MenuExForClickPos> m_menu;
    engine::Weak<engine::MenuItemSprite> m_signItem;
    engine::Weak<engine::Sprite> m_bigPanel;
    engine::Weak<engine::Sprite> m_potTarget; ///< a tap there waters
    engine::Weak<engine::Node> m_avatarNode;
    engine::Weak<engine::Label> m_neighborNameLabel;
    engine::Weak<engine::Label> m_fluidCountLabel;
    engine::Weak<engine::Node> m_infoBox;
    engine::Weak<engine::Label> m_progressLabel; ///< fluid given, and what the stage needs
};
