/*
 * Sorts store items into one array per kind and keeps the arrays in a dictionary under that kind,
 * where scripts reach them through the binding at the end. addFurnitureData() makes a kind's array
 * when its first item arrives. The getters hand out the containers themselves, so a caller sees
 * later additions, and clear() empties the dictionary for a new fill.
 */
#include "Game/Houses/CoffeeHouse/VavuzuHomeController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/StoreData.h"

VavuzuHomeController::VavuzuHomeController() : m_furniture(engine::Dictionary::create()) {}

VavuzuHomeController::~VavuzuHomeController() = default;

void VavuzuHomeController::addFurnitureData(StoreData* item)
{
    const std::string kind = item ? item->getKind() : "";
    // A null item has an empty kind too, so this one check turns away both.
    if (kind.empty())
        return;
    // Two items of one kind share one array, and an item added twice is not filtered out.
    if (!getFurnitureData(kind.c_str()))
        m_furniture->setObject(engine::Array::create(), std::string_view(kind));
    getFurnitureData(kind.c_str())->addObject(item);
}

engine::Array* VavuzuHomeController::getFurnitureData(const char* kind)
{
    return static_cast<engine::Array*>(m_furniture->objectForKey(kind));
}

engine::Dictionary* VavuzuHomeController::getAllFurnitureData() const
{
    return m_furniture;
}

void VavuzuHomeController::clear()
{
    m_furniture->removeAll();
}

static const auto binding = engine::ScriptClass<VavuzuHomeController>("Game", "VavuzuHomeController")
                                .constructor<>()
                                .function("instance", &VavuzuHomeController::instance)
                                .method("getFurnitureData", &VavuzuHomeController::getFurnitureData)
                                .method("getAllFurnitureData", &VavuzuHomeController::getAllFurnitureData)
                                .method("addFurnitureData", &VavuzuHomeController::addFurnitureData)
                                .method("clear", &VavuzuHomeController::clear);
