#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <string>
#include <vector>

class AreaBase;
class AreaData;
class Duzovazere;
class Seed;
class Tree;

/// How much of one product a mass harvest has collected from one kind of crop.
struct EventInfoSS
{
    int itemId = 0;
    int count = 0;
    std::string properties; ///< "producerId:" and the crop's item id

    /// The count doesn't matter.
    bool operator==(const EventInfoSS& other) const { return itemId == other.itemId && properties == other.properties; }
};

/// Sows, harvests and picks all plants at once for the crop harvester, and sums up what a slide has done, so that tasks
/// count it once for each kind of item. Reached through Zentik::CSingleton.
class CDuzovazereController : public QMAlertWindowDelegate
{
public:
    static constexpr int gasForOneUse = 10;

    /// While the crop harvester works, plants save no actions of their own.
    void setInDuzovazereMode(bool on) { m_bInDuzovazereMode = on; }
    bool getDuzovazereMode() const { return m_bInDuzovazereMode; }
    /// While the map works off a slide, actions raise no task signals.
    void setInSlideBatchMode(bool on) { m_bInSlideBatchMode = on; }
    bool getInSlideBatchMode() const { return m_bInSlideBatchMode; }
    void setCurrentDuzovazere(Duzovazere* building);
    /// Where results rise. Begins the use of the crop harvester.
    void setDuzovazerePoint(const engine::Point& world);

    // Uses of the crop harvester. False when there is nothing to do.

    bool sowAllSeeds();
    /// After the player has chosen a seed.
    void performSowForAllSeeds(int seedId);
    void sowDuzovazereSeeds(const std::vector<Seed*>& plots, int seedId, bool isAll);
    bool harvestAllSeeds();
    void harvestDuzovazereSeeds(const std::vector<Seed*>& plots);
    bool pickAllTrees();
    void harvestDuzovazereTrees(const std::vector<Tree*>& trees);
    void performOperationsAfterSuccess(const std::string& text);
    void showAnimationAfterSuccessfulAction(const std::string& text);
    void showTextAnimation(const std::string& text, bool listForm);
    bool isGasolineAvailable();
    void openGasolineStore();

    // Summaries of a slide: objects of one run of equal work, in order

    void batchPerformSeeds(int seedId, const std::vector<AreaBase*>& plots);
    void batchFertilize(const std::vector<AreaBase*>& objects, bool normal);
    void batchHarvestAreaBases(const std::vector<AreaBase*>& objects);
    void batchHarvestSeeds(const std::vector<AreaBase*>& plots);
    void batchHarvestTrees(const std::vector<AreaBase*>& trees);
    void batchHarvestRareSeeds(int producerId, const std::string& productId, int count);
    void batchMakeSeedToSoil(const std::vector<AreaBase*>& objects, int itemId);
    void batchUpdateTaskLister(const std::vector<AreaBase*>& objects, const char* actionName);

    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

private:
    engine::Point m_duzovazerePoint;
    engine::Weak<Duzovazere> m_pCurrentDuzovazere;
    bool m_bInDuzovazereMode = false;
    bool m_bInSlideBatchMode = false;
};

/// Whether the record lies on the water map of the second farm, while that farm is shown.
bool isInWaterFarm(const AreaData* record);
