/*
 * Declares the owner of the warehouse's level-up context, its capacity table and the callback that
 * serves the context. Reading server data replaces the levels and the table, while the context
 * object itself stays the same.
 */
#pragma once

#include "Engine/Base/Object.h"

#include <memory>
#include <vector>

class AreaBase;
class CLevelupContext;
class DecorationWarhouseLevelUpCallBack;

namespace Zentik
{
class IDataObject;
}

/// Levels of the decoration warehouse and the capacity of each.
class DecorationWarehouseLevelSetting
{
public:
    DecorationWarehouseLevelSetting();
    ~DecorationWarehouseLevelSetting();

    bool parse(Zentik::IDataObject* data);
    bool parseLevelUp(Zentik::IDataObject* data);
    bool parseDecorationWarehouseCapacity(Zentik::IDataObject* data);
    void clear();

    /// Places by level, from level 0.
    void setCapacities(const std::vector<int>& places) { capacities = places; }
    /// -1 for an unknown level.
    int getCapacity(int level) const;
    int getMaxLevel() const;
    int getCurrentLevel() const;
    CLevelupContext* getLevelupContext() const;
    AreaBase* getDummyAreabase();

private:
    CLevelupContext* initLevelUpContext();
    DecorationWarhouseLevelUpCallBack* getDecorationWarhouseCallback(CLevelupContext* context);

    // Set in the constructor and never reset, so the methods use it unchecked.
    engine::Ref<CLevelupContext> levelupContext;
    std::vector<int> capacities;
    // Owned here, while the context only gets the raw pointer. The destructor therefore unhooks it
    // first.
    std::unique_ptr<DecorationWarhouseLevelUpCallBack> levelupCallback;
};
