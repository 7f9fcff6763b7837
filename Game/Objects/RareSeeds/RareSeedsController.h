#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"

#include <map>
#include <vector>

namespace engine
{
class Sprite;
class Touch;
}
class PlayerData;
class RareSeedsPlant;
class RareSeedsTakeCareUI;

/// What rare plants share: the open care panel, the limits of help, and the summary of what was collected.
class RareSeedsController : public engine::Object, public engine::has_slots
{
public:
    static RareSeedsController* getInstance();
    RareSeedsController();
    ~RareSeedsController() override;

    int getExpAddForTakeCare() const { return m_expAddForTakeCare; }
    int getRelationAddForTakeCare() const { return m_relationAddForTakeCare; }

    // Help on neighbours' farms

    /// By the level of close friendship.
    int getHelpTimesForLevel(int level);
    bool isHelpTimeOut(PlayerData* neighbour);
    void addNeighborUI(RareSeedsTakeCareUI* panel);
    void removeNeighborUI(RareSeedsTakeCareUI* panel);
    /// Removes the panels once the limit is reached.
    void updateNeighborUI();
    bool ifAnimalMachineHelpalbe();
    bool tryAnimalMachineHelp();
    /// A request for help is under way.
    void setBuddyHelpLocked(bool locked) { m_isBuddyHelpLocked = locked; }
    bool isBuddyHelpLocked() const { return m_isBuddyHelpLocked; }

    // The open care panel, and the touches that the map hands to it

    void setCurrRareSeedsUI(RareSeedsTakeCareUI* panel);
    RareSeedsTakeCareUI* getRareSeedsUI() const;
    void clearTakeCareUI();
    void removeTakeCareUI(RareSeedsPlant* plant);
    RareSeedsTakeCareUI* hasUIForPlant(RareSeedsPlant* plant) const;
    void clickedUI(RareSeedsTakeCareUI* panel);
    void hideBigPanel();
    /// A rare plant has taken the present touch.
    void setRareSeedsTouched(bool touched) { m_isRareSeedsTouched = touched; }
    bool getRareSeedsTouched() const { return m_isRareSeedsTouched; }
    void setSlideShowed(bool shown) { m_isSlideShowed = shown; }
    bool isSlideShowed() const { return m_isSlideShowed; }
    /// 0 or more: the touch is the panel's.
    int onTouchTakeCareUIBegan(engine::Touch* touch);
    void onTouchTakeCareUIMoved(const engine::Point& point);
    int onTouchTakeCareUIEnded(const engine::Point& point);

    // Collecting. Points are the world's.

    void flyToRareLayer(int itemId, float x, float y);
    /// The flight, and after the delay a summary of everything collected until then.
    void runCollectAnim(const engine::Point& point, int itemId, int count, bool fromSlide, float delay);
    void showStatisticLayer(float = 0);
    void showStatisticLayerReactToGameMap();

    // How many rare trees of an item use its texture sheet

    void addRareSeeds(int itemId);
    void deductRareSeeds(int itemId);
    int getRareSeeds(int itemId) const;

protected:
    void fluidCountChanged(int count);
    void buddyHelped(int helped, int allowed);

private:
    bool m_isBuddyHelpLocked = false;
    bool m_isSlideShowed = false;
    std::vector<engine::Weak<RareSeedsPlant>> m_neighborUIPlants; ///< those with a panel
    std::map<int, int> m_helpTimesByLevel;
    int m_expAddForTakeCare = 1;
    int m_relationAddForTakeCare = 1;
    engine::Ref<engine::Sprite> m_dragPot; ///< follows the finger
    bool m_isStatisticPending = false;
    bool m_isWaitingForMap = false; ///< the summary comes when the finger is lifted
    std::map<int, int> m_collectedCounts;
    engine::Weak<RareSeedsTakeCareUI> m_currentUI;
    std::map<int, int> m_textureUsers;
    bool m_isRareSeedsTouched = false;
};

// The storage of rare seeds, which the scripts keep

/// Answers what the scripts answer, 0 without an answer.
int addRareSeeds(int itemId, int count);
/// Room that is left, -1 when the scripts don't know.
int getRareSeedsCapacity(int itemId);
/// Shows what was collected: counts by item.
void rareSeedsStatistic(const std::map<int, int>& counts);
