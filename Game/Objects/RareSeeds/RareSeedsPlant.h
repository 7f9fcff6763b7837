#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/Objects/Plants/Plant.h"

class RareSeedsTakeCareUI;

/// What a rare plant answers to getCurrentState().
enum RareSeedsState : int
{
    RareSeedsNotLoaded = 0,
    RareSeedsRipe = 4,
    RareSeedsGrowing = 7,
    RareSeedsNeedCare = 8
};

/// A rare crop or tree that grows through stages, and needs care between them.
class RareSeedsPlant : public Plant, public engine::AnimationDelegate
{
public:
    static constexpr int takeCareTag = 1020; ///< the sign that the plant needs care

    explicit RareSeedsPlant(AreaData* record);
    ~RareSeedsPlant() override;

    bool isCrop() const;
    bool isTree() const;
    bool isEmpty() const { return false; }
    bool isRareSeedsHarvested() const { return m_isHarvested; }

    // Stages, counted from 0. Scripts know them.

    int getStage();
    int getMaxStage();
    /// The fluid that ends the present stage.
    int getFluidCost() const { return m_fluidCost; }
    void setStage(int stage, bool grow);
    void refreshStageInfo();
    void loadRareSeeds(bool grow);
    void moveToNextStage(float = 0);
    void preMoveToNextStage();
    void changeState(float = 0) override;
    std::string getCurrentImagePath();

    // Care

    void addTakeCareSign();
    void addTakeCareUI(RareSeedsTakeCareUI* panel);
    void removeTakeCareUI();
    engine::Point getTakeCareUIPosition();
    float getHeightOfPlant();
    engine::Node* getVisibleSprite();
    engine::Node* getBaseNode();
    bool isTodayHelped();
    bool ifCanBeHelped();
    /// Always false.
    bool ifMiyouHelpFullfill();
    void slideTakeCare();
    void shakeForNeighborCare();

    /// False when the lab barn is full.
    bool preHarvest(int = 0);
    bool canBeSell();
    /// The plant hovers over the map now.
    void justForFloattingObj();
    void preFertilize(bool normal);
    void fertilize(bool normal);
    void playFertilizeAnimation();
    /// Plants a rare seed on an empty rare plot.
    void applySeeds(int itemId);
    void onMapEditBegan();
    void onMapEditEnded();

    void onEnter() override;
    void onExit() override;
    void resume() override;
    void addMoveSelectionPopup(bool isNew, bool isPlacing) override;
    int remainingLimitedProcessingTimeInPercentage() override;
    using Plant::setObjectHighlight;
    void setObjectHighlight(bool highlight) override;
    using Plant::isAreaBaseTouched;
    bool isAreaBaseTouched(engine::Touch* touch) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    int canUseMaterial(int itemId) override;
    int getCurrentState() override;
    void harvest() override;
    void fertilizeNormal() override;
    void fertilizeSuper() override;
    bool isNeedFertilize() override;
    void onTouchMoved(const AreaItem* cell) override;
    void onTouchBegan(const AreaItem* cell) override;
    int onTouchEnded(const AreaItem* cell) override;
    engine::Point getStatusPosition() override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    void loadTexture();
    void loadCrop(bool grow);
    void loadTree(bool grow);
    void clearOldCrop(float = 0);
    void playGrowSound(float = 0);
    void starsForLevelUp(float = 0);
    void runHarvestAnimation();
    void playCollectSound();
    void disapear();

private:
    void unscheduleState();
    void grow(engine::Node* visual, float scaleX, float scaleY);
    void saveGeneric(const char* method, engine::Dictionary* parameters, int itemId);
    void floatText(const char* key);
    bool openCarePanel();

    int m_maxStage = -1;
    int m_stage = -10; ///< below 0: not read yet
    int m_fluidCost = 0;
    bool m_isHarvested = false;
    std::string m_sheetFile; ///< of a tree, while it counts as one of the sheet's users
    engine::Ref<engine::AnimationManager> m_animationManager;
    bool m_isMapEditing = false;
};
