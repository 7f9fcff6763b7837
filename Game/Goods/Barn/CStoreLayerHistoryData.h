#pragma once

#include "Game/UI/Menu/SearchHistoryMenuData.h"

/// The barn's recent search words.
class CStoreLayerHistoryData : public SearchHistoryMenuData
{
protected:
    const CSearchHistory& getHistory() const override;
};
