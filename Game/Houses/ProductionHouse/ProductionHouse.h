#pragma once

#include "Game/Objects/Building/ConstructableBuilding.h"
#include "Game/Objects/Building/ProducingStatusUI.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

/// A building in which one product at a time is made. What it makes, and when, is known to the scripts.
class ProductionHouse : public ConstructableBuilding, public ProducingStatusUIDelegate, public QMAlertWindowDelegate
{
public:
    static ProductionHouse* create(AreaData* record);
    using ConstructableBuilding::ConstructableBuilding;
    ~ProductionHouse() override;

    bool noProducing();
    bool inProducing();
    bool producingFinished();
    /// The scripts have chosen a product.
    void startProducing();

    // The scripts' record of this building

    void getProducingData();
    void removeProducingData();
    void updateProducingData();
    void setQuickenStatus(bool quickened);
    /// Opens the panel with this product. Whether the scripts took it.
    bool setSelcectProduct(int a, int b);

    void collectProduct();
    void sendRequestToCollect();
    void sendRequestToQuicken(int price);
    void flyToBarn(int itemId, bool forNeighbor, int count = 1);
    /// The chance of one more product, in percent.
    int getBuff();

    void onEnter() override;
    void openUI() override;
    using ConstructableBuilding::update;
    void update(bool complete) override;
    void rotateObject() override;
    void onMovedOutFromWarehouse() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void completedAnimationSequenceNamed(const char* name) override;

    double getProgressPercentage() override;
    /// Seconds until the product is done.
    int getRemainingTime() override;
    int getOpForQuicken() override;
    void onQuickenBarClicked() override;
    void onProducingFinished() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

protected:
    void innerBlink(bool on) override;
    void showProducingStatusUI(bool finished);
    void changeProducingStatusUI(bool hide);
    void destroyProducingStatusUI();

private:
    /// The bubble stands on the main picture, and stays when that is made anew.
    template <class Work> void keepingStatusUI(const Work& work);
    void beginShowing(float);
    void flyBonusToBarn(float);

    // As the scripts know it
    std::string m_productId; ///< an item, or a property of the player; empty for nothing
    std::string m_productType;
    int m_productQty = 0;
    double m_startTime = 0; ///< server time, as the next one
    double m_endTime = 0;
    int m_opCost = 0; ///< of the whole time
    bool m_quickFinished = false;
    double m_collectedRun = -1; ///< start of a run that the scripts still name although its goods were collected

    engine::Ref<ProducingStatusUI> m_statusUI;
    int m_bonus = 0;
    int m_bonusItemId = 0; ///< still to fly
};
