#pragma once

/// Reads and writes how far a story's subtasks have come, by their index from 1. A count never exceeds the total.
class ISubTaskProgressHandler
{
public:
    virtual ~ISubTaskProgressHandler() = default;

    /// True when the total is reached.
    virtual bool setCollected(int index, int value, int total) = 0;
    /// An amount of 0 only asks.
    virtual bool addCollected(int index, int amount, int total) = 0;
    virtual int getCollected(int index) = 0;
};
