#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scroll/TableView.h"
#include "Game/Goods/Barn/StorePanelLayerDelegate.h"

class ProduceData;
class StoreLayer;

namespace engine
{
class MenuItemSprite;
class Sprite;
}

/// Barn list cell: one item with count, value and sell button.
class StoreCell : public engine::TableViewCell, public engine::has_slots, public StorePanelLayerDelegate
{
public:
    static StoreCell* create(StoreLayer* window);

    StoreCell();
    ~StoreCell() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;

    virtual void setStoreData(ProduceData* goods);
    ProduceData* getProduceData() const { return m_produceData.get(); }
    StoreLayer* getStoreLayer() const;
    void setStoreLayer(StoreLayer* window);
    bool isClassicalStoreCell() const { return m_isClassical; }

    /// Shows the icon, or a sign of waiting until it has come.
    void startDownloadCall();
    void internetImageReady(const char* path, const char* name, const char* group);
    virtual void setIconImage(const char* path);
    virtual bool isTouched(const engine::Point&) { return false; }
    virtual void addWaittingIcon();
    virtual void removeWaittingIcon();
    void removeIconImageOrWaitingAnimation();
    virtual void updateCountLabel(int count);

    bool canSell();
    void checkSellBtnDisplay();
    /// Shows what the window knows to be chosen.
    virtual void updateSelect();
    void reverseSelected();
    /// How many of its goods are chosen.
    int getCurrSelectNum() const;
    bool isOrderTask() const { return false; }
    engine::Size getSize() const;
    float getSellBtnHeight() const;
    float getBtnSellHeight() const;

    /// Asks how many to sell.
    void openSellItemLayer(int count, bool withArrow);
    void onOkButton(int itemId, int count) override;

protected:
    void sellItem(engine::Object* sender);
    void transportItem(engine::Object*) {}
    void selectItem(engine::Object*) {}

    engine::Weak<engine::Sprite> m_icon;
    engine::Weak<engine::Sprite> m_background; ///< holds the parts
    engine::Ref<ProduceData> m_produceData;
    engine::Weak<StoreLayer> m_storeLayer;
    bool m_isClassical = true;

private:
    engine::Weak<engine::Sprite> m_coin;
    engine::Weak<engine::MenuItemSprite> m_sellButton;
    engine::Weak<engine::MenuItemSprite> m_marker; ///< shows whether the goods are chosen
};
