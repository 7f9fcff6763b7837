#pragma once

#include "Game/Houses/Kitchen/SearchHistoryMenuData.h"

/// The barn's recent search words.
class CStoreLayerHistoryData : public SearchHistoryMenuData
{
protected:
    const CSearchHistory& getHistory() const override;
};
