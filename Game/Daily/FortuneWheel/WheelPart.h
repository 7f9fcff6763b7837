#pragma once

/// The nodes of the wheel's layout, by their tags.
struct WheelPart
{
    enum : int
    {
        Wheel = 0,
        FirstSector = 101, ///< of twelve, on the wheel, clockwise from its top
        Buttons = 1,
        Close = 11,
        Buy = 12,
        Lamps = 2,
        FirstLamp = 21, ///< of six
        FirstBlink = 121,
        Texts = 3,
        Info = 31,
        Hint = 4
    };
    static constexpr int sectorCount = 12;
    static constexpr float degrees = 360.0f / sectorCount; ///< of a sector
    /// The player has turned a wheel before. The server keeps it.
    static constexpr const char* hasRunKey = "hasRunFortuneWheelBefore";

    /// Of a sector's middle, clockwise from the top.
    static constexpr float getAngle(int position) { return degrees * static_cast<float>(position - 1); }
    /// Tells the crash handler, with the number of spins.
    static void report(const char* format);
};
