const number = (msisdn: string, msisdnFee = 0) => ({
  msisdn,
  msisdnFee,
  roamingFee: 50000,
  listPackage: [],
  newListPackage: [],
  listService: [],
});

/** Featured numbers until the server's list arrives. */
export const phoneList = [
  number('0795000168', 150000),
  number('0795012345', 500000),
  number('0795002004', 50000),
  number('0795002005', 50000),
  number('0795141414', 300000),
  number('0795080808', 300000),
  number('0795357357', 100000),
  number('0795246810', 100000),
  number('0795201007'),
  number('0795170306'),
];
