#include "Game/Objects/TileOption.h"

#include "Engine/Files/UserDefaults.h"
#include "Game/Farm/Map/MapPosition.h"

namespace
{
/// Most things have no option. With a key for each tile on which one ever stood, all that the device remembers would
/// become slow to write.
void setOption(const MapPosition& tile, int option)
{
    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    if (defaults->getInt(tile.optionKey().c_str()) != option)
        defaults->setInt(tile.optionKey().c_str(), option);
}
}

void moveTileOption(const MapPosition& from, const MapPosition& to)
{
    const int option = engine::UserDefaults::instance()->getInt(from.optionKey().c_str());
    setOption(from, 0);
    setOption(to, option);
    engine::UserDefaults::instance()->flush();
}

void forgetTileOption(const MapPosition& tile)
{
    setOption(tile, 0);
    engine::UserDefaults::instance()->flush();
}
