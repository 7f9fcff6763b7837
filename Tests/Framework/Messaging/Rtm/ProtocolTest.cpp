/*
 * Checks the wire format of messages against bytes written out by hand: the frame header, the
 * fields inside a message, and the errors that damaged or refused answers give. Bytes are spelled
 * as hex, which bufferOf turns into a ChainBuffer and hexOf turns back. The reading tests pass
 * such buffers to removeHeader, readFields or readAnswer, and errorOf reduces the outcome to a
 * text that is empty when nothing was thrown.
 */
#include "Framework/Messaging/Rtm/Frame.h"
#include "Framework/Messaging/Rtm/StructureProtocol.h"
#include "Framework/Messaging/Rtm/Structures.h"

#include <gtest/gtest.h>

using namespace rtm;

namespace
{
std::string textOf(const ChainBuffer& buffer)
{
    std::string text;
    for (const std::string& block : buffer.blocks())
        text += block;
    return text;
}

std::string hexOf(const ChainBuffer& buffer)
{
    constexpr const char* digits = "0123456789abcdef";
    std::string hex;
    // The byte has to be unsigned: where char is signed, 0x80 and above would be negative and
    // index in front of the digits.
    for (const unsigned char byte : textOf(buffer))
        hex += {digits[byte / 16], digits[byte % 16]};
    return hex;
}

ChainBuffer bufferOf(const std::string& hex)
{
    ChainBuffer buffer;
    for (size_t i = 0; i < hex.size(); i += 2)
        buffer.writeBE(static_cast<uint8_t>(std::stoi(hex.substr(i, 2), nullptr, 16)));
    return buffer;
}

/// What goes wrong in a function, by its text.
template <class F> std::string errorOf(F function)
{
    try
    {
        function();
        return "";
    }
    catch (const std::exception& exception)
    {
        return exception.what();
    }
}
}

TEST(Frame, HasItsLayout)
{
    // The first number counts what follows it: 2 + 2 + 4 + 2 + 4 = 14 bytes. The 0001 near the end
    // is the size of the remaining header in words of four bytes, here the single zero word.
    EXPECT_EQ(hexOf(addHeader(ChainBuffer(), callFlags, 7)), "0000000e"
                                                             "0fff"
                                                             "0001"
                                                             "00000007"
                                                             "0001"
                                                             "00000000");
    // A field is a type byte, a two-byte number and the value: 0a is a 64-bit integer, 03 a byte
    // (0x37 is 55), 0b a text behind its four-byte length. The last 00 closes the structure.
    const auto message = writeMessage("send_msg", MessageType::Call, calls::send_msg{7, -2, 55, "hi"});
    EXPECT_EQ(hexOf(message), "80010001"
                              "0000000873656e645f6d7367"
                              "00000000"
                              "0a00010000000000000007"
                              "0a0002fffffffffffffffe"
                              "03000337"
                              "0b0004000000026869"
                              "00");
}

TEST(Frame, GivesItsMessageBackAndRefusesWhatIsCut)
{
    const std::string text(600, 'x'); // more than a block
    ChainBuffer payload;
    payload.writeRaw(text.data(), text.size());
    const ChainBuffer frame = addHeader(payload, pushFlags, 0xFFFFFFFE);
    uint16_t flags = 0;
    uint32_t sequence = 0;
    const auto message = removeHeader(frame, flags, sequence);
    ASSERT_TRUE(message);
    EXPECT_EQ(textOf(*message), text);
    EXPECT_EQ(flags, pushFlags);
    EXPECT_EQ(sequence, 0xFFFFFFFE);

    const auto strange = removeHeader(bufferOf("0000000f12340001000000070001000000005a"), flags, sequence);
    ASSERT_TRUE(strange) << "the mark in front is not looked at";
    EXPECT_EQ(textOf(*strange), "Z");
    const auto hollow = removeHeader(bufferOf("0000000a0fff000100000009ffff"), flags, sequence);
    ASSERT_TRUE(hollow) << "a header that claims more than there is";
    EXPECT_EQ(hollow->length(), 0u);

    // In turn: nothing, half a length, 14 bytes promised with 10 there, a length far beyond the
    // data, and two lengths of 2, too small for the header even where its bytes follow.
    for (const char* cut : {"", "000000", "0000000e0fff0001000000070001", "ffffffff0fff0001000000070001",
                            "000000020fff", "000000020fff0001000000070001"})
        EXPECT_FALSE(removeHeader(bufferOf(cut), flags, sequence)) << cut;
    // The hollow frame set the 9. The refused frames carry 7, so a refusal must leave the sequence
    // alone.
    EXPECT_EQ(sequence, 9u);
}

TEST(Protocol, CarriesEveryKindOfField)
{
    const MsgResult history{1, int64_t{1} << 40, 2, -1, {{"héllo", 12, -126, 7}, {std::string(2000, 'y'), 13, 55, 8}}};
    const Result<MsgResult> result{history, {}};
    EXPECT_EQ(readAnswer<calls::get_history_msg>(writeMessage("get_history_msg", MessageType::Reply, result)), history);

    // This one is read step by step because readAnswer refuses a message of type Call. The message
    // head has to come off before readFields can start at the first field.
    const ChainBuffer call =
        writeMessage("auth", MessageType::Call, calls::auth{1, 2, "t", "v", {{"a", "b"}, {"c", ""}}});
    BinaryProtocolReader reader(call);
    std::string name;
    MessageType type;
    int32_t sequence;
    reader.readMessageBegin(name, type, sequence);
    calls::auth read;
    readFields(reader, read);
    EXPECT_EQ(read.kv, (std::map<std::string, std::string>{{"a", "b"}, {"c", ""}}));
}

TEST(Protocol, ReadsPushesAsTheServiceWritesThem)
{
    // The two pushes number their fields differently, so what follows this piece starts with the
    // number alone: 0004 for a player, 0005 for a group.
    const std::string text = "0000000268690a"; // "hi", and the next field's type
    const ChainBuffer fromPlayer = bufferOf("0a00010000000000000007"
                                            "03000237"
                                            "0b0003" +
                                            text +
                                            "0004000000000000002a"
                                            "0800050000000c"
                                            "00");
    BinaryProtocolReader reader(fromPlayer);
    pushes::push_msg message;
    readFields(reader, message);
    EXPECT_EQ(message.from, 7);
    EXPECT_EQ(message.mtype, 55);
    EXPECT_EQ(message.message, "hi");
    EXPECT_EQ(message.mid, 42);
    EXPECT_EQ(message.mtime, 12);

    const ChainBuffer fromGroup = bufferOf("0a00010000000000000003"
                                           "0a00020000000000000007"
                                           "03000337"
                                           "0b0004" +
                                           text +
                                           "0005000000000000002a"
                                           "0800060000000c"
                                           "00");
    BinaryProtocolReader groupReader(fromGroup);
    pushes::push_group_msg groupMessage;
    readFields(groupReader, groupMessage);
    EXPECT_EQ(groupMessage.group_id, 3);
    EXPECT_EQ(groupMessage.from, 7);
    EXPECT_EQ(groupMessage.mid, 42);
    EXPECT_EQ(groupMessage.mtime, 12);
}

TEST(Protocol, AnswersAreTakenOrRefused)
{
    const std::string reply = "80010002";
    const std::string join = "0000000a6a6f696e5f67726f7570" // join_group
                             "00000000";
    const std::string five = "0a00000000000000000005";
    const std::string refusal = "0c00010800010000025900";
    // A result in field 0 wins even beside a refusal in field 1. Unknown fields must be skipped by
    // their exact size, or the 5 would be read from the wrong place. The field 080000 has the
    // result's number but is a 32-bit integer, so it is skipped as well. An exception (80010003)
    // without text is described by its kind, and with a text by that alone.
    const struct
    {
        std::string message;
        const char* error;
    } cases[] = {
        {reply + join + five + "00", ""},
        {reply + join + refusal + five + "00", ""},
        // A text, a list of structures and a map in fields that nobody knows, and the answer's field with another type.
        {reply + join + "0b0009000000017a" + "0f00080c00000002" + "080001000000010000" + "0d00070b0200000001" +
             "000000016101" + "080000000000ff" + five + "00",
         ""},
        {reply + join + refusal + "00", "rtmGatedException"},
        {reply + join + "00", "failed: unknown result"},
        {reply + "0000000362796500000000" + "00", "TApplicationException: Wrong method name"},
        {"80010001" + join + five + "00", "TApplicationException: Invalid message type"},
        {"80010003" + join + "0b000100000000" + "08000200000007" + "00", "TApplicationException: Protocol error"},
        {"80010003" + join + "08000200000014" + "00", "TApplicationException: (Invalid exception type)"},
        {"80010003" + join + "0b0001000000026e6f" + "00", "no"},
    };
    for (const auto& [message, error] : cases)
    {
        int64_t answer = 0;
        EXPECT_EQ(errorOf([&, &message = message] { answer = readAnswer<calls::join_group>(bufferOf(message)); }),
                  error)
            << message;
        EXPECT_EQ(answer, *error ? 0 : 5) << message;
    }
    // A call without a result succeeds with the same empty structure that join_group reports as an
    // unknown result.
    EXPECT_EQ(errorOf([&] { readAnswer<calls::bye>(bufferOf(reply + "0000000362796500000000" + "00")); }), "");
}

TEST(Protocol, BelievesNoSizeBeforeTheDataIsThere)
{
    const std::string head = "80010002000000106765745f6f6e6c696e655f757365727300000000"; // get_online_users
    std::string nested;
    // Each piece opens a structure inside the one before and none is closed, so a limit on the
    // depth has to stop the reader before the stack runs out.
    for (int i = 0; i < 100'000; ++i)
        nested += "0c0009";
    std::string manyEmpty; // each claims as many elements as there are bytes left, and they take none
    for (int i = 0; i < 2000; ++i)
        manyEmpty += "0f00090100000100";
    // Sizes are compared with the bytes left. A name of 10 with 6 there fails at once, but a list
    // of one 64-bit number with 4 bytes there passes as a count and underflows when the number is
    // read. In the last case the 256 zero bytes (512 digits) keep even the last list's claim of
    // 256 elements within what is left.
    const struct
    {
        std::string message;
        const char* error;
    } cases[] = {
        {"80020002", "Bad version identifier, sz=-2147352574"},
        {"00000005", "No version identifier... old protocol client in strict mode? sz=5"},
        {"800100020000000a616263646566", "TProtocolException: Exceeded size limit"},
        {"80010002ffffffff", "TProtocolException: Negative size"},
        {"800100", "underflow"},
        {head + "0f00000a7fffffff", "TProtocolException: Exceeded size limit"},
        {head + "0f00000affffffff", "TProtocolException: Negative size"},
        {head + "0f00000a0000000100000000", "underflow"},
        {head + "0d00090b0b7fffffff", "TProtocolException: Exceeded size limit"},
        {head + nested, "TProtocolException: Exceeded size limit"},
        {head + manyEmpty + std::string(512, '0'), "failed: unknown result"},
    };
    for (const auto& [message, error] : cases)
        EXPECT_EQ(errorOf([&, &message = message] { readAnswer<calls::get_online_users>(bufferOf(message)); }), error)
            << message.substr(0, 100);
}
