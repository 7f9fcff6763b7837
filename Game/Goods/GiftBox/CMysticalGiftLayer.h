#pragma once

#include "Game/Goods/GiftBox/CListView.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Node;
class Object;
class Scene;
}

/// Shows the mystical gifts, and puts them into the gift box.
class CMysticalGiftLayer : public CBaseLayer, public IListViewDelegate
{
public:
    static CMysticalGiftLayer* create();
    static engine::Scene* scene();
    bool init() override;
    void onMenuPressed(engine::Object* sender);

    int getItemWidth() const override;
    int getItemHeight() const override;
    int getItemCount() const override;
    engine::Node* getItemAtIndex(int index) override;
};
