#pragma once

/// One airship: its goods, the farm they are for, and how far it is.
struct shipData
{
    int shipNumber = 0; ///< from 1; also its slot, counted from 0, plus 1
    int itemId = 0;
    int itemCount = 0;
    int extraValue = 0; ///< the scripts' own
    int scene = 0;      ///< SceneType of the farm that the goods are for
    int transferDuration = 0;
    int status = 4; ///< the scripts' own; 3 once the goods were collected
    int spareValue = 0;
};
