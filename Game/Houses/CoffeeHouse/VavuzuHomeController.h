#pragma once

#include "Engine/Base/Object.h"
#include "Library/Util/CSingleton.h"

namespace engine
{
class Array;
class Dictionary;
}
class StoreData;

/// Groups the catalogue's furniture by kind for the home scripts.
class VavuzuHomeController : public Zentik::CSingleton<VavuzuHomeController>
{
public:
    VavuzuHomeController();
    ~VavuzuHomeController();

    void addFurnitureData(StoreData* item);
    /// StoreData, or null.
    engine::Array* getFurnitureData(const char* kind);
    /// The arrays by kind.
    engine::Dictionary* getAllFurnitureData() const;
    void clear();

private:
    engine::Ref<engine::Dictionary> m_furniture;
};
