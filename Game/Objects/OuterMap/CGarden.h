#pragma once

#include "Engine/Scene/Layer.h"
#include "Game/Farm/Map/Expansion/GameMapExpandFeatureBinding.h"

#include <string>

/// The native side of the second farm's garden, whose pots and rules are the scripts'. Never on a scene.
class CGarden : public GameMapExpandFeatureBinding, public engine::Layer
{
public:
    static CGarden* sharedInstance();
    ~CGarden() override;

    void beforeUnlock() override {}
    void onFeatureUnlock() override {}

    /// The garden that shows is a neighbour's.
    bool isInNeighborMode() const { return m_isInNeighborMode; }
    void setInNeighborMode(bool on) { m_isInNeighborMode = on; }
    /// A pot has taken the present touch. Asking clears it.
    void setTouchedGardenPotNow();
    bool isTouchedGardenPotNow();

    // What only the scripts know

    bool isGardenUnlocked();
    void onMapStatusToNormal();
    void onMoveToCenter();
    bool useGiftToGarden(int itemId, int count);
    /// How many of the gift the garden can take.
    int getGiftItemUseNum(int itemId);
    int getPotCount(const char* kind);
    bool buyNewItem(int itemId, int count, int tradeId, int tokenId, const char* storeKind);
    /// In the map's area coordinates.
    bool onGardenUnlockArea(int x, int y);
    void showGuideLayer();
    void stopGuideLayer();

    /// Tiles count from 1.
    bool isFarmExpanded(int tile);
    void bindTile(int tile);
    void showGuideToExpand(int tile);
    void moveToGuideToUnlockGarden();

    /// What a flower from the token store costs, once it stands on the ground: 1 premium currency, 2 coins, 3 a token.
    /// Coins with the token -5 are trade currency.
    void setFlowerItemOnGroundCost(int kind, int tradeId, int amount, int tokenId, const char* storeKind);
    /// Pays it once. False when the player has spent too much of it since: then nothing is taken.
    bool decreaseCost();
    void addMysteryIDToShow(const char* storeKind, int tradeId);

    void showUnlockArrow();
    void stopUnlockArrow();
    void showArrow();
    void hideArrow();
    /// Again and again. Seconds.
    void showArrowGuideToUnlock(float delay, float shown, float pause);
    void moveToAndFocusGarden();
    void showInfoTips(const char* text);
    void removeMaskLayer();

    /// The item that the garden's guide points at. While it isn't 0, a guide runs.
    void setGuideGardenItem(int itemId) { m_guideGardenItem = itemId; }
    int getGuideGardenItem() const { return m_guideGardenItem; }

    /// Where a flower from the token store flies in from.
    void setMysteryShopIconNode(engine::Node* node);
    /// In the window. Zero without a node.
    engine::Point getMysteryShopIconPositionAndRelease();

private:
    /// Kinds of m_cost.
    enum CostKind
    {
        CostNone = 0,
        CostPremium = 1,
        CostCoins = 2,
        CostToken = 3
    };
    /// What a flower from the token store costs.
    struct Cost
    {
        int kind = CostNone;
        int tradeId = 0;
        int amount = 0;
        int tokenId = 0;
        std::string storeKind;
    };

    void closeInfoTip(engine::Object* sender);

    bool m_isInNeighborMode = false;
    bool m_isPotTouched = false;
    int m_guideGardenItem = 0;
    Cost m_cost;
    engine::Ref<engine::Node> m_shopIcon;
};
