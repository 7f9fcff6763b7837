/*
 * Defines the GameScene members for shortages of currency and the related offers. The void ones
 * hold only the NOT_BUILT_YET marker and ignore the amounts passed in, and the bool ones return
 * false after it.
 */
#include "Game/FarmScene/GameScene.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameScene::rcNotEnough(int)
{
    NOT_BUILT_YET;
}

void GameScene::coinsNotEnough(int)
{
    NOT_BUILT_YET;
}

void GameScene::tcNotEnough(int)
{
    NOT_BUILT_YET;
}

void GameScene::tokenNotEnough()
{
    NOT_BUILT_YET;
}

void GameScene::showItemsInequacyPanel(const char*, const char*, int)
{
    NOT_BUILT_YET;
}

void GameScene::showRcInequacyPanel(int)
{
    NOT_BUILT_YET;
}

void GameScene::showTradeCurrencyLayer(bool)
{
    NOT_BUILT_YET;
}

void GameScene::showRcTabInShop()
{
    NOT_BUILT_YET;
}

// The bool is the only thing a caller learns from this and the three methods below; false is the
// answer whatever state the scene is in.
bool GameScene::showRCPurchaseLayerLua()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::showRCPromotionLayerLua()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::showRCPromotionLayerLuaDriect()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::showCoinsPromotionLayerLua()
{
    NOT_BUILT_YET;
    return false;
}
