#pragma once

#include "Engine/Scene/Node.h"

namespace engine
{

class LayerInfo;
class MapInfo;
class TileLayer;
class TilesetInfo;

/// An isometric map of tiles, read from a TMX file.
class TiledMap : public Node
{
public:
    /// Null when the file cannot be read.
    static TiledMap* create(const char* tmxFile);

    virtual bool initWithFile(const char* tmxFile);

    int getColumns() const { return m_columns; }
    int getRows() const { return m_rows; }

protected:
    /// Makes the node of a layer. Subclasses make their own kind.
    virtual TileLayer* parseLayer(LayerInfo* layer, MapInfo* map);
    /// The tileset that the layer's tiles come from, or null for an empty layer.
    TilesetInfo* tilesetForLayer(LayerInfo* layer, MapInfo* map) const;

private:
    int m_columns = 0;
    int m_rows = 0;
};

}
