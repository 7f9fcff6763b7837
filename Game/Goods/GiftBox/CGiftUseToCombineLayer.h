#pragma once

#include "Game/Goods/GiftBox/CGiftUseToGearLayer.h"

#include <vector>

namespace engine
{
class Node;
class Object;
}

/// Asks onto which base a decoration is combined.
class CGiftUseToCombineLayer : public CGiftUseToGearLayer
{
public:
    /// False when there is no base for it.
    virtual bool initWithChildId(int childId);
    virtual void onUse(int baseId);
    void fillTable() override;

    void onMenuPressed(engine::Object* sender) override;
    bool isBaseValid(int baseId);
    /// Whether there is a base.
    bool getValidBase();

protected:
    engine::Node* createCell(int baseId);

private:
    int m_childId = 0; ///< the decoration
    std::vector<int> m_validBases;
};

/// The item under which the shop sells a base, 0 for none.
int findBaseInShop(int baseId);
