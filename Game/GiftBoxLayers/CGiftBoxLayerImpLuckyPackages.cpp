/*
 * Holds the CGiftBoxLayerImp callbacks for finished requests and the handler for multi lucky
 * boxes. None of them returns a result.
 */
#include "Game/GiftBoxLayers/CGiftBoxLayerImp.h"

#include "Engine/Platform/NotBuiltYet.h"

void CGiftBoxLayerImp::onForcePostFinished(int)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::onRequestUpdateDone(const char*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::onUseMultiLuckyBox(StoreData*, int)
{
    NOT_BUILT_YET;
}
