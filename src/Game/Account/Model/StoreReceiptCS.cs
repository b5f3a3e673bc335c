/*
 * Keeps the store's receipts as a list in a save record, one StoreReceiptOneCS for each entry. The
 * receipt fields are all text, including dates and quantity, so nothing is parsed or checked when
 * the record is loaded. An empty string equals the declared default and isn't written, and it
 * reads back as empty.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Receipts of the platform's store.</summary>
[ProtoContract, OpenToScripts]
public sealed class StoreReceiptCS : Extensible, ISaveRecord
{
    [ProtoMember(2), DefaultValue("")] public string account = "";
    [ProtoMember(3)] public List<StoreReceiptOneCS> list = [];
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

[ProtoContract, OpenToScripts]
public sealed class StoreReceiptOneCS : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string item_id = "";
    [ProtoMember(2), DefaultValue("")] public string product_id = "";
    [ProtoMember(3), DefaultValue("")] public string status = "";
    [ProtoMember(4), DefaultValue("")] public string bid = "";
    [ProtoMember(5), DefaultValue("")] public string bvrs = "";
    [ProtoMember(6), DefaultValue("")] public string unique_identifier = "";
    [ProtoMember(7), DefaultValue("")] public string original_transaction_id = "";
    [ProtoMember(8), DefaultValue("")] public string transaction_id = "";
    /// <summary>
    /// Both purchase dates are stored in three text forms, with _pst, with _ms and without a
    /// suffix. Each is a separate field, so setting one doesn't update the others.
    /// </summary>
    [ProtoMember(9), DefaultValue("")] public string original_purchase_date_pst = "";
    [ProtoMember(10), DefaultValue("")] public string purchase_date_pst = "";
    [ProtoMember(11), DefaultValue("")] public string original_purchase_date_ms = "";
    [ProtoMember(12), DefaultValue("")] public string purchase_date_ms = "";
    [ProtoMember(13), DefaultValue("")] public string original_purchase_date = "";
    [ProtoMember(14), DefaultValue("")] public string purchase_date = "";
    [ProtoMember(15), DefaultValue("")] public string unique_vendor_identifier = "";
    /// <summary>
    /// Needs parsing before any arithmetic, and may be empty.
    /// </summary>
    [ProtoMember(16), DefaultValue("")] public string quantity = "";
    [ProtoMember(17), DefaultValue("")] public string version_external_identifier = "";
}
