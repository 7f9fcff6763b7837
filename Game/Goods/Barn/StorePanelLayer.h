#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/Goods/Barn/CountPanelLayout.h"
#include "Game/Goods/Barn/StorePanelLayerDelegate.h"

namespace engine
{
class Sprite;
}
class ProduceData;
enum SceneType : int;

/// The look of a window's OK button.
enum MenuBtnStrokeScheme : int
{
    MenuBtnStroke0 = 0,
    MenuBtnStroke1 = 1 ///< blue
};

/// Asks how many of one item to use, sell or trade. The caller adds it to the scene.
class StorePanelLayer : public Zentik::CPanel, public engine::has_slots
{
public:
    static StorePanelLayer* create(ProduceData* goods, int max, int value, const char* buttonText, const char* title,
                                   bool needUpdateBtnText, bool listenProductChange);

    StorePanelLayer();
    ~StorePanelLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void onMenuItemClose(engine::Object* sender) override;
    bool respondToBackBtn() override;

    void setDelegate(StorePanelLayerDelegate* delegate) { m_delegate = delegate; }
    void setProduceData(ProduceData* goods);
    void setSlideMax(int max);
    void setSlideValue(int value);
    /// The most that can be chosen, from the next change on; 0 for no limit.
    void setSelectLimitValue(int limit) { m_selectLimit = limit; }
    void checkoutRareSeedLimitValue();
    /// These two ignore null.
    void setButtonText(const char* text);
    void setTitle(const char* text);
    void setButtonScheme(MenuBtnStrokeScheme scheme);
    /// Whether the button shows the price of all.
    void setNeedUpdateBtnText(bool need) { m_needUpdateBtnText = need; }
    /// For one piece, in place of the selling price.
    void setTradePrice(int price);
    void UpdatePrice();
    /// Never offer more than the barn holds, and close when it has none.
    void setListenProductChange(bool listen) { m_listenProductChange = listen; }
    void setIconImage(const char* path);
    void setIconImage(engine::Sprite* picture);

protected:
    void menuCallback(engine::Object* sender);
    void hideFinished();
    void internetImageReady(const char* path, const char* name, const char* group) override;
    void onStoreProductChanged(int itemId, SceneType scene);

private:
    CountPanelLayout m_layout;              ///< without its root from the closing on
    engine::Ref<ProduceData> m_produceData; ///< may be null
    engine::Weak<StorePanelLayerDelegate> m_delegate;
    int m_tradePrice = 0; ///< 0 for the selling price
    int m_selectLimit = 0;
    bool m_needUpdateBtnText = true;
    bool m_listenProductChange = false;
};
