#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Game/Common/Nodes/QMMenuForMapObject.h"

#include <string>
#include <vector>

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
    void useFluidByCount(int count);
    void useFluidByCountBackEnd(int count);
    void useFluidNeededAndUpstage();
    void upstage();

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
    engine::Weak<RareSeedsPlant> m_plant;
    std::vector<MiyouHelpInfo> m_helpInfos; ///< the oldest first
    bool m_isTouchMoved = false;
};
