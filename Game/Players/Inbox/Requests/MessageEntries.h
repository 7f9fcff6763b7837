#pragma once

namespace Zentik
{
class IDataObject;
}

class GiftData;
class MessageData;

enum TypeMessage : int;

/// The gift that an entry names. Autoreleased.
GiftData* readGift(Zentik::IDataObject* entry);
/// A row for a gift or a wish with one sender. Autoreleased.
MessageData* readSingleGift(Zentik::IDataObject* entry, TypeMessage type);
/// Takes name and picture of a sender who isn't one of the neighbours' records.
void describeSender(Zentik::IDataObject* entry, MessageData& message);
