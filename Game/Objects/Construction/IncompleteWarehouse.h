#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/Objects/Construction/MaterialPanelLayout.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <array>

/// One of the places that a worker must fill.
struct WarehousePost
{
    bool isFilled = false;
    bool isFriend = false; ///< by one who was invited
};

/// The panel in which friends or bought workers finish the warehouse.
class IncompleteWarehouse : public CBaseLayer, public engine::ScrollViewDelegate, public engine::has_slots
{
public:
    IncompleteWarehouse();
    ~IncompleteWarehouse() override;

    void setUsingTC() { m_usesTradeCurrency = true; }
    /// All posts are filled.
    void completeWarehouse();

    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

    /// Kept when the panel closes.
    static inline std::array<WarehousePost, 3> warehouseState;

private:
    /// What the server knows of the posts.
    static void fillPosts();
    void addDescription();
    void initLabel();
    void menuCallBack(engine::Object* sender);
    void rcBarMenuCallback(engine::Object* sender);

    MaterialPanelLayout m_layout;
    bool m_usesTradeCurrency = true;
};
