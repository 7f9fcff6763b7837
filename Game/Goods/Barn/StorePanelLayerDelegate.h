#pragma once

/// Hears how many of an item the player chose.
class StorePanelLayerDelegate
{
public:
    virtual ~StorePanelLayerDelegate() = default;

    /// The item may be 0.
    virtual void onOkButton(int itemId, int count) = 0;
};
