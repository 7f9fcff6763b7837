#pragma once

#include <vector>

class AreaBase;

/// Knows which tiles of the ponds the water animals occupy.
class PondPathController
{
public:
    /// The footprint of one animal, its last tiles included.
    class WaterAnimalRect
    {
    public:
        explicit WaterAnimalRect(AreaBase* object);
        void initArea(AreaBase* object);
        void update(const char* event);
        int getOid() const { return objectId; }
        /// The tile is free.
        bool isValidForPath(int x, int y) const;

        int objectId = 0;
        int x0 = 0;
        int y0 = 0;
        int x1 = 0;
        int y1 = 0;
    };

    static PondPathController* sharedInstance();
    PondPathController();

    void getAllWaterAnimal();
    bool isWaterAnimal(int itemId) const;
    /// An object was edited. 0 and no event: read all again.
    void update(int objectId, const char* event);
    bool isValidForPath(int x, int y) const;
    bool hasAnimalOnPond(AreaBase* pond);

protected:
    std::vector<WaterAnimalRect> m_animals;
};
