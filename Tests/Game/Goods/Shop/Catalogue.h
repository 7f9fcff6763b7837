/*
 * Gives a test a shop that holds just what the test puts in. The store list and the shared shop
 * configuration are emptied before and after it, and entries from add() reach the shop's lists
 * only once fill() has run.
 */
#pragma once

#include "Engine/Base/Dictionary.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/ShopConfigImp.h"
#include "Tests/Support/ActionQueue.h"

/// A shop whose catalogue a test writes.
class Catalogue : public ActionQueue
{
protected:
    Catalogue()
    {
        ShopConfigImp::purgeSharedConfigImp();
        shop.getStoreList().clear();
    }
    ~Catalogue() override
    {
        ShopConfigImp::purgeSharedConfigImp();
        shop.getStoreList().clear();
        GlobalData::instance()->getStoreDict()->removeAll();
        // Filling from the emptied store replaces the lists that the test left in the shop.
        fill();
    }

    StoreData& add(int id, const char* type, const char* kind = "", float position = 0)
    {
        const auto item = engine::Ref<StoreData>::adopt(new StoreData);
        item->setId(id);
        item->setType(type);
        item->setKind(kind);
        item->setFloatValue("store_pos", position);
        GlobalData::instance()->getStoreDict()->setObject(item, std::to_string(id));
        shop.getStoreList().push_back(item);
        return *item;
    }
    void fill() { shop.fillShopData(SceneTypeDefault); }

    CShopController& shop = *controllers()->getShopController();
};
