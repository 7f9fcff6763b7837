#pragma once

#include "Engine/Layout/LayoutBinding.h"
#include "Game/Objects/OuterMap/OuterAreaBase.h"
#include "Game/Objects/OuterMap/shipData.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <array>
#include <deque>
#include <string>
#include <vector>

namespace Zentik
{
class IDataObject;
}
class AirShipAnimationManager;
class AirShipCollectPanel;
class CLevelupContext;

/// The airship station, through which goods travel between the first and the second farm. Scripts decide what flies and
/// when; the station shows it, and hands the goods out.
class AirShipTrigger : public OuterAreaBase,
                       public engine::MemberAssigner,
                       public IFeatureLevelupCallback,
                       public QMAlertWindowDelegate
{
public:
    /// The station of the present farm. Made at the first call, and not yet initialised.
    static AirShipTrigger* sharedInstance();
    AirShipTrigger();
    ~AirShipTrigger() override;
    /// False without a layout.
    bool init() override;

    void airShipFlyAway();
    void airShipFlyBack();
    /// Goods have landed. Without a place for them on this farm, the player learns where to collect them.
    void onAirTransferArrived(int shipNumber, int itemId, int itemCount, int extraValue, int scene, int duration);
    /// Slots count from 0 to 7.
    void setCurrentStatus(int index, int status, int itemId, int itemCount, int extraValue, int scene, int spareValue);
    void getShipStatus(int index, shipData& ship) const;
    void setInActivityMode(bool on);
    /// Signs a request of the scripts.
    std::string getToken(int a, int b, int c, int d, int e, int f);

    void __openAirShipTpUI();
    /// Hands out the goods that wait, or opens the scripts' panel.
    void openAirShipTpUIWithParams(int tab, int scene);

    /// Goods wait to be collected on this farm.
    bool hasReceivedProducts();
    void tryReceive();
    void collectAllProducts();
    /// The panel of the goods has closed.
    void closeCollectPanel();

    void parse(Zentik::IDataObject* document);
    int getCurrentLevel();
    /// Opens the upgrade panel, or says why not.
    void tryLevelup();
    CLevelupContext* getLevelupContext() const { return m_levelupContext; }

    void onLevelup() override;
    std::string getIconName() const override;
    std::string getName(bool asKey) const override;
    std::string getLevelupTitle() const override;
    bool isFeatureUnlocked() const override;

    void onEnter() override;
    void onExit() override;
    bool isTouched(engine::Touch* touch) override;
    bool isUnlocked() override;
    void onClicked() override;
    void onClickedIfLocked() override;
    void onClickedIfUnlocked() override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

protected:
    CLevelupContext* getPaidContext() const override;
    void savePayment(const LevelupPayment& payment) override;
    /// Where a new airship starts, in its container.
    engine::Point getAirshipOffset() const;
    /// Shows the tips that wait, one each frame.
    void showArrivalTips(float);
    /// One kind of goods at each call.
    void flyToBarn(float);

private:
    void playCargoAnimation();
    bool addAirship();

    /// Scripts or a server's document have told what the next levels ask for.
    bool hasLevels() const;

    CLevelupContext* m_levelupContext; ///< of both stations. The one on screen speaks for them
    std::vector<shipData> m_arrived;   ///< wait to be collected; each ship once
    std::deque<shipData> m_collecting; ///< fly to the barn
    std::array<shipData, 8> m_ships;   ///< as the scripts told
    shipData m_lastArrival;            ///< number 0 for none
    std::deque<std::string> m_tips;
    int m_lastTipTime = 0; ///< by the game's clock of milliseconds; 0 for none yet
    bool m_isActivity = false;
    bool m_isEntered = false;
    engine::Weak<engine::Node> m_airshipContainer;
    engine::Weak<AirShipAnimationManager> m_airships;
    engine::Weak<AirShipCollectPanel> m_collectPanel;
};
