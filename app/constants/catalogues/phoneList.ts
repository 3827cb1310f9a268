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
  number('0599000168', 150000),
  number('0599012345', 500000),
  number('0599002004', 50000),
  number('0599002005', 50000),
  number('0599141414', 300000),
  number('0599080808', 300000),
  number('0599357357', 100000),
  number('0599246810', 100000),
  number('0599201007'),
  number('0599170306'),
];
